/*
 * Opens the attendance board over a small reward table of its own and checks which buttons it
 * offers, which rewards its track shows, and how a player without hands gets through it. In the
 * view tests Start brings up a host and adds the rows, SampleBoard makes a model, Open shows the
 * view and waits for it, and Offers reads the buttons that can be pressed. The run of a player by
 * himself goes through GameRun and AttendanceManager instead, from a save written by hand.
 */
using Coilrun.Attendance;
using Coilrun.Attendance.UI;
using Coilrun.UserData;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;
using Players;
using Samples.Coilrun.Attendance;

namespace Game.Tests.Coilrun.Attendance;

public sealed class AttendanceViewTests
{
    /// <summary>
    /// The first of two group ids; the second board is Board + 1. Row ids are built from it too:
    /// 90000 to 90015 for the days, 9001 to 9004 for the track.
    /// </summary>
    private const int Board = 900;
    private const double ShowTime = 3; // seconds, until the board has built up

    [Theory]
    [InlineData(EPublicRewardType.Coin_Fixed, 1, "BTN_ADGetDouble", "BTN_ADOneMore")]
    [InlineData(EPublicRewardType.Gem, 6, "BTN_ADGetDouble", "BTN_ADOneMore")]
    [InlineData(EPublicRewardType.RandomSkin_Rare, 2, "BTN_ADGetDoubleBonus", "BTN_ADOneMoreBonus")]
    [InlineData(EPublicRewardType.Coin_Fixed, 7, "BTN_ADGetDouble", "BTN_ADOneMoreBonus")]
    public void Only_coins_and_gems_can_be_doubled_or_taken_once_more(EPublicRewardType reward, int day, string before, string after)
    {
        using var host = Start(reward);
        // With day - 1 days claimed, the day under test is the next one: for day 7 six are taken.
        var model = SampleBoard.CreateModel(claimedDays: day - 1);
        var view = Open(host, model);
        Assert.Equal([before, "BTN_Claim"], Offers(host));

        // The claim goes to the model alone. The view hears of it through SetButtonAfterClaim, and
        // the second list of offers is read after that.
        model.ReceiveWeeklyReward(default, isDouble: false, default, static () => { });
        view.SetButtonAfterClaim(model, day);
        Assert.Equal([after, "BTN_Close"], Offers(host));
    }

    [Fact]
    public void A_board_without_a_gift_for_today_can_be_left()
    {
        using var host = Start(EPublicRewardType.Gem);
        var model = SampleBoard.CreateModel(claimedDays: 2);
        // Today's gift is taken before the view opens, so the board finds nothing to claim and has
        // to offer ways out.
        model.ReceiveWeeklyReward(default, isDouble: false, default, static () => { });
        Open(host, model);
        Assert.Equal(["BTN_Close", "BTN_TapToContinue"], Offers(host));
    }

    [Fact]
    public void A_longer_track_shows_all_its_rewards()
    {
        using var host = Start(EPublicRewardType.Gem);
        var model = SampleBoard.CreateModel(claimedDays: 0);
        var view = Open(host, model);
        // The first track, group 900, has a single reward on day 1, so one claim uses it up.
        // CheckLastGroup then moves on to group 901, and the view, opened on the short track, has
        // to show three rewards where it had one.
        model.ReceiveWeeklyReward(default, isDouble: false, default, static () => { });
        model.ProgressPanelModel.ReceiveReward(default, static () => { });
        model.ProgressPanelModel.CheckLastGroup();
        view.ProgressPanel.ApplyDataToView();
        Assert.Equal([10, 20, 30], host.FindAll<ProgressRewardUI>().Where(static reward => reward.IsActiveAndEnabled).Select(static reward => reward.RewardDay));
    }

    /// <summary>He presses what leads on, and no videos: a missed day costs him his week.</summary>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(1, 2)]
    public void Who_plays_by_himself_claims_and_leaves(int missedDays, int nextDay)
    {
        using var run = new GameRun(remote: new Dictionary<string, string> { [RemoteConfig.ATD_ON] = "1" });
        AddRows(EPublicRewardType.Coin_Fixed);
        // He stands in the second group with days 1 and 2 taken and day 3 next. Claiming it leads
        // to day 4; after a missed day he claims day 1 again, and day 2 is next.
        FileSaveUtil.Save("we_pa_sa_da", $$"""{"Group":{{Board + 1}},"ReceiveDay":3,"ReceivedDays":[1,2]}""", true, true);
        // The snake at home would eat what belongs to a match.
        run.Match!.Player.SceneObject.SetActive(false);
        var manager = AttendanceManager.Instance;
        while (manager.GetModel() is null) UserDataManager.Stage.OnStartGame();
        var model = manager.GetModel()!;
        AttendanceTimeTracker.AddDayForCheat(-missedDays);
        bool isLeft = false;
        manager.TryShow(() => isLeft = true);
        // AutoPlay presses, then half a second passes. It stops as soon as the callback given to
        // TryShow reports that he left, or after 60 seconds.
        for (double time = 0; !isLeft && time < 60; time += 0.5)
        {
            run.AutoPlay();
            run.Run(0.5);
        }

        Assert.Equal((nextDay, 1), (model.WeeklyReceiveDay, manager.CumulativeDay));
        Assert.Empty(run.Errors);
    }

    /// <summary>
    /// The caller owns the host and has to dispose it. The rows go in last, after the user data,
    /// and before any model is made.
    /// </summary>
    private static Host Start(EPublicRewardType reward)
    {
        var host = TestHost.Start();
        UserDataManager.Init();
        AddRows(reward);
        return host;
    }

    // Two boards that pay the same on each day, and a short track before a long one. The real ones come before them.
    private static void AddRows(EPublicRewardType reward)
    {
        // Sixteen rows make two groups of eight: row / 8 is 0 for rows 0 to 7 and 1 for the rest.
        // The day is capped at 7, so rows 6 and 7 both fall on day 7, which thus pays twice.
        var days = Enumerable.Range(0, 16).Select(row => $$"""
            {"id": {{(Board * 100) + row}}, "group_id": {{Board + (row / 8)}}, "reward_day": {{Math.Min((row % 8) + 1, 7)}}, "reward_type": {{(int)reward}}, "reward_value": 10, "can_defense": true}
            """);
        DataBase.Parse<ATDWeeklyPanelData>($"[{{\"id\": \"row\"}}, {string.Join(',', days)}]");
        // One reward for the first group and three for the second; the test of the longer track
        // expects just these days, 10, 20 and 30.
        DataBase.Parse<ATDProgressPanelData>($$"""
            [{"id": "row"},
            {"id": {{(Board * 10) + 1}}, "group_id": {{Board}}, "reward_day": 1, "reward_type": 4, "reward_value": 1},
            {"id": {{(Board * 10) + 2}}, "group_id": {{Board + 1}}, "reward_day": 10, "reward_type": 4, "reward_value": 1},
            {"id": {{(Board * 10) + 3}}, "group_id": {{Board + 1}}, "reward_day": 20, "reward_type": 4, "reward_value": 1},
            {"id": {{(Board * 10) + 4}}, "group_id": {{Board + 1}}, "reward_day": 30, "reward_type": 4, "reward_value": 1}]
            """);
    }

    private static AttendanceView Open(Host host, AttendanceModel model)
    {
        // The view gets its model before time passes, since its buttons and rewards are read once
        // ShowTime is over.
        var view = ObjectUtil.OpenView<AttendanceView>("Attendance/AttendanceView")!;
        view.SetView(SampleBoard.CreateContext(model));
        host.Run(ShowTime);
        return view;
    }

    // The days themselves have a button too.
    private static IEnumerable<string> Offers(Host host) => host.FindAll<Button>()
        .Where(static button => button is { IsActiveAndEnabled: true, IsUsable: true } && button.Transform.Parent?.SceneObject.Get<AttendanceView>() is not null)
        .Select(static button => button.Name).Order(StringComparer.Ordinal);
}
