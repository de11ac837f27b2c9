/*
 * Counts once and then compares what CountToday gives at a later time, where a day begins at
 * pivotHour, with TotalCount, which stays at 1.
 */
using System.Globalization;
using Coilrun.Luckyspin;

namespace Game.Tests.Coilrun.Luckyspin;

public sealed class DailyCounterTests
{
    /// <summary>Counted once, and looked at later.</summary>
    [Theory]
    [InlineData("2026-03-03 09:00", "2026-03-03 23:59", 5, 1)]
    [InlineData("2026-03-03 09:00", "2026-03-04 04:59", 5, 1)]
    [InlineData("2026-03-03 09:00", "2026-03-04 05:00", 5, 0)]
    [InlineData("2026-03-03 09:00", "2026-03-06 01:00", 5, 1)]
    [InlineData("2026-03-03 23:59", "2026-03-04 00:00", 0, 0)]
    [InlineData("2028-12-31 12:00", "2029-01-01 12:00", 0, 0)]
    [InlineData("2027-12-31 12:00", "2028-01-01 12:00", 0, 0)]
    public void A_day_begins_at_its_hour_also_after_a_leap_year(string counted, string looked, int pivotHour, int expected)
    {
        // With pivotHour 5, 04:59 on March 4 still belongs to March 3 and gives 1, while 05:00
        // begins a new day and gives 0.
        var counter = new DailyCounter();
        counter.AddCount(At(counted), pivotHour);
        Assert.Equal((expected, 1), (counter.CountToday(At(looked), pivotHour), counter.TotalCount));
    }

    private static DateTime At(string time) => DateTime.Parse(time, CultureInfo.InvariantCulture);
}
