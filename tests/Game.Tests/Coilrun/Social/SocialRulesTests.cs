/*
 * Checks the two pure rules in SocialRules, one for when a player has played enough and one for
 * when the button shows. Time is handed in, so the cases hang on no clock.
 */
using Coilrun.Social;

namespace Game.Tests.Coilrun.Social;

public sealed class SocialRulesTests
{
    private static readonly DateTime Noon = new(2026, 6, 1, 12, 0, 0);

    /// <summary>
    /// Both limits belong to enough: 3 matches on day 0, 300 seconds on day 1. The number that does
    /// not count that day is ignored, even at 9999 seconds or 99 matches.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 0, true)]
    [InlineData(0, 2, 9999, false)]
    [InlineData(1, 0, 300, true)]
    [InlineData(1, 99, 299, false)]
    public void Matches_count_on_the_first_day_and_minutes_on_all_others(int playDay, int attempts, double seconds, bool isEnough) =>
        Assert.Equal(isEnough, SocialRules.HasPlayedEnough(playDay, attempts, neededAttempts: 3, seconds, neededSeconds: 300));

    [Theory]
    [InlineData(0, 900, null, false)]
    [InlineData(0, 0, 0, true)]
    [InlineData(0, 0, -10, true)]
    [InlineData(0, 0, -11, false)]
    [InlineData(0, 0, 5, false)] // the clock was put back
    [InlineData(1, 599, -1, false)]
    [InlineData(1, 600, null, true)]
    [InlineData(1, 1200, null, true)]
    [InlineData(1, 1201, null, false)]
    public void The_button_shows_after_the_first_offer_and_in_the_middle_of_later_days(
        int playDay, double secondsToday, int? offerMinutes, bool shows)
    {
        // Without minutes there was no offer yet, which the rule knows as DateTime.MinValue.
        // Otherwise -10 means 11:50, the last minute that still shows.
        var lastOffer = offerMinutes is { } minutes ? Noon.AddMinutes(minutes) : DateTime.MinValue;
        Assert.Equal(shows, SocialRules.ShowsButton(playDay, secondsToday, lastOffer, Noon));
    }
}
