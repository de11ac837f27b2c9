/*
 * Checks the edges of a rest of five minutes: it still holds after 299 seconds, is over at exactly
 * 300, and doesn't hold at a time before LastTime.
 */
using Coilrun.Luckyspin;

namespace Game.Tests.Coilrun.Luckyspin;

public sealed class CooltimerTests
{
    /// <summary>Whoever puts his clock back never waits for longer than usual.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(299, true)]
    [InlineData(300, false)]
    [InlineData(-1, false)]
    [InlineData(-3600, false)]
    public void A_rest_ends_after_its_time(int secondsLater, bool isCooling)
    {
        var last = new DateTime(2026, 10, 25, 2, 30, 0);
        var timer = new Cooltimer { LastTime = last };
        Assert.Equal(isCooling, timer.CheckCooling(last.AddSeconds(secondsLater), TimeSpan.FromMinutes(5)));
    }
}
