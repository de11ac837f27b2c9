/*
 * Tests MissionManager on a small table: how events count towards missions, when a reward is paid,
 * and what outlasts a restart. The constructor parses four missions of one group, of which three
 * run at a time. Restart makes a new manager that reads the save, Open shows it as well, and the
 * tests compare what Progress finds in the file.
 */
using Coilrun.GlobalEvent;
using Coilrun.Mission;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Mission;

public sealed class MissionManagerTests : IDisposable
{
    /// <summary>
    /// Reads and writes the manager's own save, so name and style have to match those that the
    /// manager uses.
    /// </summary>
    private static readonly SaveFile<MissionSaveData> Saved = new("mi_sa_da", ESaveStyle.Plain);

    private readonly Host _host = TestHost.Start();

    public MissionManagerTests()
    {
        UserDataManager.Init();
        // Missions 1 and 4 count the same event, so one can show that it doesn't inherit what was
        // done for the other. Only mission 2 has is_accum.
        DataBase.Parse<MissionData>("""
            [{"id": "row"},
            {"id": 1, "unique_id": 1, "group": 1, "global_event_type": 2, "condition_value": 5, "reward_type": 1, "reward_value": 100},
            {"id": 2, "unique_id": 2, "group": 1, "global_event_type": 8, "condition_value": 10, "reward_type": 1, "reward_value": 10, "is_accum": true},
            {"id": 3, "unique_id": 3, "group": 1, "global_event_type": 1, "condition_value": 1, "reward_type": 4, "reward_value": 7},
            {"id": 4, "unique_id": 4, "group": 1, "global_event_type": 2, "condition_value": 2, "reward_type": 1, "reward_value": 1}]
            """);
        DataBase.Parse<MissionChapterData>("""[{"id": "row"}, {"id": 1, "chapter": 1, "mission_group_": 1, "reward_type": 6}]""");
        DataBase.Parse<MissionBonusChapterData>("""[{"id": "row"}, {"id": 1, "mission_group": 1, "reward_type": 6}]""");
        MissionData.SetUserGroup(0);
        MissionChapterData.SetUserGroup(0);
        MissionBonusChapterData.SetUserGroup(0);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_mission_counts_from_its_beginning_or_from_the_first_start_on()
    {
        GlobalEventManager.AddValue(EGlobalEventType.Kill_Enemy, 3);
        GlobalEventManager.AddValue(EGlobalEventType.Eat_Feed, 4);
        var missions = Open();
        GlobalEventManager.AddValue(EGlobalEventType.Kill_Enemy, 4);
        GlobalEventManager.AddValue(EGlobalEventType.Eat_Feed, 4);
        // Mission 1 leaves out the 3 kills from before it began and shows 4. Mission 2 accumulates
        // and shows 4 + 4 = 8.
        Assert.Equal([(1, 4), (2, 8), (3, 0)], Progress(missions));
        Assert.False(missions.IsClaimMission);
        GlobalEventManager.AddValue(EGlobalEventType.Eat_Feed, 40);
        // 8 + 40 would be 48, but progress stops at the condition value of 10.
        Assert.Equal((2, 10), Progress(missions)[1]);
        Assert.True(missions.IsClaimMission);
    }

    [Fact]
    public void A_reward_is_paid_once_and_the_next_mission_begins()
    {
        var missions = Open();
        GlobalEventManager.AddValue(EGlobalEventType.Kill_Enemy, 9);
        // Only mission 1 is finished, with 9 kills of 5. Single would fail if no panel or more
        // than one could be clicked.
        var panel = Reopen(missions).Single(static panel => panel.IsClickable);
        panel.TryClick();
        // The second click on the same panel must pay nothing, so the wallet stays at 100.
        panel.TryClick();
        Assert.Equal(100, UserDataManager.Wallet.Coin);
        // Mission 4 takes the free place and begins at 0, although it counts kills too: the 9 came
        // before it.
        Assert.Equal([(2, 0), (3, 0), (4, 0)], Progress(missions));

        var next = Restart();
        Assert.Equal([(2, 0), (3, 0), (4, 0)], Progress(next));
        Assert.DoesNotContain(Reopen(next), static panel => panel.IsClickable);
    }

    [Fact]
    public void What_was_done_since_the_last_pause_is_kept_when_the_game_ends()
    {
        Open();
        GlobalEventManager.AddValue(EGlobalEventType.Kill_Enemy, 2);
        // The last match is booked while the window closes.
        _host.Quitting += static () => GlobalEventManager.AddValue(EGlobalEventType.Kill_Enemy, 1);
        // Quitting adds the last kill, so the save has to hold 2 + 1 = 3 and not just what was
        // known before the quit.
        _host.Quit();
        Assert.Equal((1, 3), Progress(Restart())[0]);
    }

    /// <summary>A later version may have other missions, and fewer bonus chapters.</summary>
    [Fact]
    public void Saved_missions_that_are_gone_make_room_for_others()
    {
        // Chapter and BonusOrder lie beyond the tables, no mission has the ID 77, and Progress is
        // shorter than IDList.
        Saved.Save(new MissionSaveData { Chapter = 99, BonusOrder = 99, CompletedID = [2], IDList = [77, 3, 4], Progress = [5] });
        var missions = Restart();
        // 77 is dropped together with its progress of 5, which must not slip to mission 3. The
        // third place is filled at the next showing, with 1, because 2 is already completed.
        Assert.Equal([(3, 0), (4, 0)], Progress(missions));
        Reopen(missions);
        Assert.Equal([(3, 0), (4, 0), (1, 0)], Progress(missions));
    }

    [Fact]
    public void Without_its_template_the_tab_is_empty_and_can_be_left()
    {
        using var host = TestHost.StartWithSamples();
        var errors = host.Lines(ELogKind.Error);
        // Hide has to get by with a tab that could not be built; the missing template is told in
        // one error line, not by an exception.
        Open().Hide();
        Assert.Single(errors);
    }

    [Theory]
    [InlineData("Play [{n}] matches", "Play <color=#D98A00>1,200</color> matches", "Play 1,200 matches")]
    [InlineData("[{n}판] 하기", "<color=#D98A00>1,200판</color> 하기", "1,200판 하기")]
    [InlineData("Once", "Once", "Once")]
    public void The_goal_stands_out_until_it_is_reached(string text, string running, string done)
    {
        // The brackets go in both forms, and the number gets its separator; only the highlighted
        // form colours what stood between them. A text without brackets comes back unchanged.
        Assert.Equal(running, MissionUtil.Describe(text, 1200, isHighlighted: true));
        Assert.Equal(done, MissionUtil.Describe(text, 1200, isHighlighted: false));
    }

    private static MissionManager Restart()
    {
        var missions = new MissionManager();
        missions.Init();
        return missions;
    }

    private static MissionManager Open()
    {
        var missions = Restart();
        missions.Show(null);
        return missions;
    }

    /// <summary>
    /// Showing again renews the panels and also lets the manager fill free places, so it can change
    /// which missions are running.
    /// </summary>
    private List<MissionPanel> Reopen(MissionManager missions)
    {
        missions.Hide();
        missions.Show(null);
        return _host.FindAll<MissionPanel>();
    }

    /// <summary>
    /// Saves first, because the pairs come from the file and not from the manager. Zip joins both
    /// lists by place and stops at the shorter one.
    /// </summary>
    private static List<(int ID, long Progress)> Progress(MissionManager missions)
    {
        missions.Save();
        var saved = Saved.Load();
        return [.. saved.IDList.Zip(saved.Progress)];
    }
}
