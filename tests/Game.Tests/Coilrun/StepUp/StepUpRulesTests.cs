/*
 * Checks the pure rules behind the ladder: when the next one is due, whether the present one is
 * over, and what range a box may promise. Dates are handed in as text and parsed without regard to
 * the machine's culture.
 */
using System.Globalization;
using Coilrun.StepUp;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.StepUp;

public sealed class StepUpRulesTests
{
    /// <summary>
    /// A ladder drawn at 02:00, before the reset hour of 4, still lasts until 04:00 of the next
    /// date, not of its own.
    /// </summary>
    [Theory]
    [InlineData("2028-02-29 02:00", 4, "2028-03-01 04:00")]
    [InlineData("2028-02-29 05:00", 4, "2028-03-01 04:00")]
    [InlineData("2026-12-31 23:59", 0, "2027-01-01 00:00")]
    public void The_next_ladder_comes_with_the_next_day(string drawn, int resetHour, string next) =>
        Assert.Equal(Parse(next), StepUpRules.GetNextRefreshDate(Parse(drawn), resetHour));

    /// <summary>
    /// The end itself already counts as over. A clock 12 hours before the drawing is borne, but one
    /// a year before it ends the ladder, which would otherwise stay for that year.
    /// </summary>
    [Theory]
    [InlineData("2026-12-24 23:59", false)]
    [InlineData("2026-12-25 00:00", true)]
    [InlineData("2026-12-23 22:00", false)] // he flew west
    [InlineData("2025-12-24 10:00", true)] // the clock was a year ahead
    public void A_ladder_has_its_day_whatever_the_clock_said(string now, bool isOver) =>
        Assert.Equal(isOver, StepUpRules.IsOver(Parse("2026-12-24 10:00"), Parse("2026-12-25 00:00"), Parse(now)));

    [Fact]
    public void A_box_promises_the_widest_range_of_all_its_fillings()
    {
        // Gems are in both fillings, so 5-10 and 3-7 become 3-10. Coins and NoAds are missing from
        // one, so their least is 0. The order is that of first appearance.
        var preview = StepUpRules.CreateRewardPreviewData(
        [
            [Row(EGlobalRewardType.Gem, 5, 10), Row(EGlobalRewardType.Coin_Fixed, 100, 200)],
            [Row(EGlobalRewardType.NoAds, 1, 1), Row(EGlobalRewardType.Gem, 3, 7)],
        ]);

        Assert.Equal(
            [new(EGlobalRewardType.Gem, 3, 10), new(EGlobalRewardType.Coin_Fixed, 0, 200), new(EGlobalRewardType.NoAds, 0, 1)], preview);
    }

    private static DateTime Parse(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);

    private static StepUpBoxRewardData Row(EGlobalRewardType type, int least, int most) =>
        new() { reward_type = (int)type, reward_value_min = least, reward_value_max = most };
}
