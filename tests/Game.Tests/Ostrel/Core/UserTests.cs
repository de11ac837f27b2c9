/*
 * Checks the rules of the static User: which local time it tells, how it limits values and what
 * survives a save. The constructor makes a host with a stepped clock before a test touches User,
 * and User.Init then makes it read the saved data again, as at a new start.
 */
using System.Numerics;
using Engine;
using Ostrel.Core;

namespace Game.Tests.Ostrel.Core;

public sealed class UserTests : IDisposable
{
    /// <summary>
    /// 20:00 UTC at nine hours ahead is 05:00 on the next day, so a lost offset shows in the date
    /// too.
    /// </summary>
    private readonly SteppedDeviceClock _clock = new(new DateTime(2026, 6, 1, 20, 0, 0), Zone(9));
    private readonly Host _host;

    public UserTests() => _host = new Host(new HostOptions { DeviceClock = _clock, FailuresStop = true });

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Travelling_moves_no_day()
    {
        Assert.Equal(new DateTime(2026, 6, 2, 5, 0, 0), User.LocalNow);
        _clock.TimeZone = Zone(-5);
        // The device now says -5, yet the offset from before must win over it.
        User.Init(dataClear: true);
        Assert.Equal(new DateTime(2026, 6, 2, 5, 0, 0), User.LocalNow);
    }

    /// <summary>
    /// -5 is a real offset and is kept although the device says 9; a billion hours is not, so the 9
    /// of the device takes its place.
    /// </summary>
    [Theory]
    [InlineData("-5", -5)]
    [InlineData("1000000000", 9)]
    public void A_time_zone_that_is_nowhere_on_earth_is_replaced(string saved, int hours)
    {
        FileSaveUtil.Save("UserData", $$"""{"createTime":"6/1/2026 8:00:00 PM","timeOffsetStr":"{{saved}}"}""", true, true);
        User.Init(dataClear: true);
        Assert.Equal(User.UtcNow.AddHours(hours), User.LocalNow);
    }

    [Fact]
    public void Values_keep_their_rules_and_come_back_after_a_save()
    {
        var coins = new List<int>();
        int refreshed = 0;
        User.OnChangedCoinEvent += coins.Add;
        User.RefreshNoAds = () => refreshed++;
        // A negative amount is stored as 0, and listeners are told that 0.
        User.Coin = -5;
        User.ANALYTICS_UID = "first";
        // The first id stays; a later one is ignored.
        User.ANALYTICS_UID = "second";
        User.NoAds = true;
        // Setting the same value again must not call RefreshNoAds a second time.
        User.NoAds = true;
        User.BigCoin = BigInteger.Pow(10, 30);
        User.IncreaseSkinCnt(150, 2);
        User.IncreaseBannerCount(3);
        User.IncreaseBannerCount(99);
        User.Save();
        User.Init(dataClear: true);
        Assert.Equal([0], coins);
        Assert.Equal((1, true, "first"), (refreshed, User.NoAds, User.ANALYTICS_UID));
        Assert.Equal((BigInteger.Pow(10, 30), 2, 0), (User.BigCoin, User.GetSkinCnt(150), User.GetSkinCnt(151)));
        Assert.Equal((1, 1, 0), (User.GetBannerCount(3), User.GetDailyBannerCount(3), User.GetBannerCount(99)));
        // A day later the daily count is back at 0 while the total stays 1.
        _clock.Advance(TimeSpan.FromDays(1).TotalSeconds);
        Assert.Equal((1, 0), (User.GetBannerCount(3), User.GetDailyBannerCount(3)));
    }

    private static TimeZoneInfo Zone(int hours) =>
        TimeZoneInfo.CreateCustomTimeZone($"{hours}", TimeSpan.FromHours(hours), null, null);
}
