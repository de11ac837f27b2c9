/*
 * Checks how a match gets its ad breaks and how many levels a video adds, with plain calls and no
 * running game.
 */
using Coilrun.AdBreak;

namespace Game.Tests.Coilrun.AdBreak;

public sealed class AdBreakRulesTests
{
    /// <summary>
    /// A start is the listed second less the lead, cut off at zero: 60 gives 54.5, and 4 gives 0
    /// instead of -1.5.
    /// </summary>
    [Theory]
    [InlineData("60,120", new[] { 54.5f, 114.5f })]
    [InlineData("60, 120", new[] { 54.5f, 114.5f })]
    [InlineData("60,4,120", new[] { 54.5f, 0f, 114.5f })]
    [InlineData("60.5", new float[0])]
    [InlineData("60,,120", new float[0])]
    [InlineData("60,0,120", new float[0])]
    [InlineData("", new float[0])]
    [InlineData(null, new float[0])]
    public void One_time_that_cannot_be_read_leaves_a_match_without_breaks(string? intervals, float[] starts) =>
        Assert.Equal(starts, AdBreakRules.ParseIntervals(intervals, lead: 5.5f));

    /// <summary>
    /// A share below 5 becomes 5 whatever the cap, which limits larger shares alone: level 100 asks
    /// for 20 and gets 15, or 0 under a cap of 0.
    /// </summary>
    [Theory]
    [InlineData(10, 0.2f, 15, 5)]
    [InlineData(50, 0.2f, 15, 10)]
    [InlineData(100, 0.2f, 15, 15)]
    [InlineData(100, 0.2f, 0, 0)]
    [InlineData(10, 0.2f, 0, 5)]
    public void A_video_gives_a_share_of_the_levels_but_never_less_than_a_few(int level, float share, int most, int added) =>
        Assert.Equal(added, AdBreakRules.GetAddedLevels(level, share, most));

    [Fact]
    public void A_time_that_is_too_early_ends_the_breaks_of_a_match()
    {
        var schedule = new AdBreakSchedule();
        schedule.SetTimes([54.5f, 0, 114.5f]);
        schedule.Begin();
        Assert.Equal(54.5f, schedule.GetNext());
        schedule.MoveOn();
        // The 0 ends the schedule, so 114.5 behind it is not offered.
        Assert.Null(schedule.GetNext());
        schedule.Begin();
        Assert.Equal(54.5f, schedule.GetNext());
    }
}
