/*
 * Checks the rules of achievements on hand-made rows, without a host or saved data. The tests
 * cover which step is shown in which state, the order in the list and the filling of the prize
 * bar. Row and Face build only what the rules are given here, so a rule that reads a further field
 * needs it set there.
 */
using Coilrun.Achievement;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Achievement;

public sealed class AchievementRulesTests
{
    private static readonly AchievementData[] Rows = [Row(1, 5), Row(2, 10), Row(3, 20)];

    /// <summary>
    /// Reaching a goal exactly is enough: 10 of 10 can be claimed. Step 4 lies behind the last row,
    /// so the third stays on show as completed, and that holds even when the achievement is not
    /// open.
    /// </summary>
    [Theory]
    [InlineData(1, 4, true, EAchievementPanelState.Progress, 1)]
    [InlineData(2, 10, true, EAchievementPanelState.Claimable, 2)]
    [InlineData(3, 10, true, EAchievementPanelState.Progress, 3)]
    [InlineData(2, 10, false, EAchievementPanelState.Locked, 2)]
    [InlineData(4, 99, false, EAchievementPanelState.Completed, 3)]
    public void A_step_waits_for_its_count_and_the_last_one_stays(int step, long progress, bool isOpen, EAchievementPanelState state, int shownStep)
    {
        var face = AchievementRules.GetFace(Rows, step, progress, static _ => 7, isOpen, wasLocked: false);
        Assert.Equal((state, shownStep), (face.State, face.Row.step));
    }

    [Fact]
    public void What_can_be_claimed_comes_first_and_of_the_others_what_is_closest()
    {
        AchievementFace[] faces =
        [
            Face(1, 10, 10, EAchievementPanelState.Completed), Face(2, 10, 2, EAchievementPanelState.Progress),
            Face(3, 100, 92, EAchievementPanelState.Progress), Face(4, 5, 0, EAchievementPanelState.Locked),
            Face(5, 10, 4, EAchievementPanelState.Progress), Face(6, 3, 3, EAchievementPanelState.Claimable),
        ];
        // Among those in progress the smallest remainder leads: 5 lacks 6, while 2 and 3 both lack
        // 8. Of these two, 3 goes first with 92 of 100 against 2 of 10, although it comes later in
        // the input. Locked and completed ones close the list.
        Assert.Equal([6, 5, 3, 2, 4, 1], AchievementRules.Sort(faces, static face => face).Select(static face => face.Row.unique_id));
    }

    /// <summary>
    /// The first quarter leads up to the previous prize and the rest to the next: 120 between 100
    /// and 200 is 0.25 + 0.75 * 0.2 = 0.4, and 50 of 100 is half a quarter. Without a previous
    /// prize the whole bar counts, so 30 of 40 is 0.75. Equal bounds must give a full bar and not a
    /// division by zero.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 40, 0.75)]
    [InlineData(120, 100, 200, 0.4)]
    [InlineData(50, 100, 200, 0.125)]
    [InlineData(900, 100, 200, 1)]
    [InlineData(100, 100, 100, 1)]
    public void The_way_to_the_previous_prize_is_a_quarter_of_the_bar(float points, int previous, int need, float share) =>
        Assert.Equal(share, AchievementRules.GetBarShare(points, previous, need), 1e-5f);

    /// <summary>
    /// The step doubles as the unique id, by which the sorting test tells its faces apart.
    /// </summary>
    private static AchievementData Row(int step, long goal) => new() { unique_id = step, step = step, condition_value = goal };

    private static AchievementFace Face(int id, long goal, long progress, EAchievementPanelState state) =>
        new(Row(id, goal), state, progress, 0, IsNew: false);
}
