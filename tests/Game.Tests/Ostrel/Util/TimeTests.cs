/*
 * Checks the text for a remaining time and the counting of days with play. The text has two units:
 * half a second still reads 00:00, while zero and less read Ended. The tracker takes the day from
 * the host's clock and keeps its counts in the preferences, so the tests advance the one or write
 * the other before they read.
 */
using Coilrun;
using Engine;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class TimeTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("1.00:30:00", "1d 0h")]
    [InlineData("23:00:30", "23h 0m")]
    [InlineData("00:59:59", "59:59")]
    [InlineData("00:00:00.5", "00:00")]
    [InlineData("00:00:00", "Ended")]
    [InlineData("-1.00:00:00", "Ended")]
    public void Remaining_times_show_their_largest_units(string span, string text) =>
        Assert.Equal(text, TimeUtil.GetRemainTimeText(TimeSpan.Parse(span)));

    [Fact]
    public void Only_days_with_play_count_and_each_once()
    {
        Assert.Equal((0, 0), (PlayDaysTracker.PlayDay, PlayDaysTracker.CalenderDay));
        // The days add up: 1 + 1 + 3 makes calendar day 5, but only the third day with play.
        foreach (var (daysLater, playDay, calendarDay) in new[] { (1, 1, 1), (1, 2, 2), (3, 3, 5) })
        {
            _host.Clock.Device.Advance(TimeSpan.FromDays(daysLater).TotalSeconds);
            Assert.Equal(playDay, PlayDaysTracker.PlayDay);
            // A second look on the same day must not count it again.
            Assert.Equal((playDay, calendarDay), (PlayDaysTracker.PlayDay, PlayDaysTracker.CalenderDay));
        }
    }

    [Theory]
    [InlineData(4, 4)]
    [InlineData(1, 0)]
    public void A_player_from_before_the_first_day_was_kept_gets_one(int playDays, int calendarDay)
    {
        _host.Preferences.Set("LastPlayDate", _host.Clock.UtcNow.Date.DateTimeToString());
        _host.Preferences.Set("PlayDaysCount", playDays);
        Assert.Equal((calendarDay, playDays), (PlayDaysTracker.CalenderDay, PlayDaysTracker.PlayDay));
        _host.Preferences.Set("FirstOpenDate", "yesterday");
        // A first day that can't be read gives 0 and no exception.
        Assert.Equal(0, PlayDaysTracker.CalenderDay);
    }
}
