/*
 * Runs the league through whole games: closing a day, going through seasons, and paying a match
 * whose window closes in the league. Most tests begin with Open, which puts a player into his
 * first season with known rewards, and then start further runs on the same folder to see what was
 * kept. The tables are changed in memory after a run has started, so each run that needs the
 * test's rewards has to add them itself. The last test works on a bare host instead, where the
 * league is missing or can't be shown.
 */
using Coilrun;
using Coilrun.LeaderBoard;
using Coilrun.LeaderBoard.UI;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.LeaderBoard;

public sealed class LeaderBoardManagerTests : IDisposable
{
    /// <summary>
    /// Number from which the test's own rows count: the reward group and its ids from Box to Box +
    /// 2, and the ranking ids Box + 1 to Box + 50.
    /// </summary>
    private const int Box = 1_000_000;

    /// <summary>
    /// Forty seconds before midnight, so the day ends within the 60 seconds in which the tests wait
    /// for BTN_CloseDay.
    /// </summary>
    private static readonly DateTime BeforeMidnight = new(2026, 6, 1, 23, 59, 20, DateTimeKind.Utc);

    private readonly string _folder = Directory.CreateTempSubdirectory("league-").FullName;

    private static LeaderBoardManager League => LeaderBoardManager.Instance;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>In the box are gems and two skins, each of which has to be seen before the next reward is paid.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_is_killed_while_he_closes_a_day_has_each_reward_once(int pressed)
    {
        string killed = Path.Combine(_folder, "killed");
        // The buttons in the order they come up. With pressed = 2, BTN_Close and the first
        // BTN_Equip are pressed and the kill comes while the second BTN_Equip is waiting.
        string[] way = ["BTN_Close", "BTN_Equip", "BTN_Equip", "BTN_Continue"];
        (int Skins, long Gems) before;
        using (var run = Open(BeforeMidnight))
        {
            before = Owned();
            run.Press("BTN_CloseDay", 60);
            foreach (string button in way.Take(pressed)) run.Press(button);
            run.Run(1);
            run.RunUntil(() => run.IsShown(way[pressed]), 10);
            // Copied while the run is still alive, so nothing that closing it may write gets into
            // the copy.
            run.CopyData(killed);
            Assert.Empty(run.Errors);
        }

        // Ten minutes on it is 00:09:20 of the next day, so the day that was being closed is over.
        using var next = new GameRun(dataFolder: killed, remote: Remote, start: BeforeMidnight.AddMinutes(10));
        AddBox();
        next.ComeHome();
        next.Run(5);
        next.ComeHome();
        // The box holds two skins and 7 gems. More would mean a reward paid twice, less one lost
        // in the kill.
        Assert.Equal((before.Skins + 2, before.Gems + 7), Owned());
        Assert.Empty(next.Errors);
    }

    /// <summary>The table only knows their percentage.</summary>
    [Fact]
    public void Coins_that_grow_with_the_player_show_as_many_as_he_gets()
    {
        using var run = Open(BeforeMidnight);
        AddRewards((int)ELeaderBoardRewardType.Coin_StageBased, isSingle: true, 50);
        run.RunUntil(() => run.IsShown("BTN_CloseDay"), 60);
        // Several texts may carry this name, but as every rank has the same reward they have to
        // agree on one value.
        string shown = Assert.Single(run.Host.FindActive<Text>().Where(static text => text.Name == "TMP_Reward").Select(static text => text.Value).Distinct())!;
        long before = UserDataManager.Wallet.Coin;
        run.Press("BTN_CloseDay");
        run.Press("BTN_Close");
        run.Run(1);
        // Compared as text, so a percentage or a rounded number on the screen would fail.
        Assert.Equal(shown, $"{UserDataManager.Wallet.Coin - before}");
    }

    /// <summary>Days on which the player doesn't come are skipped. After the seventh the league rests for one.</summary>
    [Fact]
    public void A_season_goes_on_without_the_player_and_the_next_one_waits_for_him()
    {
        var begin = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using (Open(begin)) Assert.Equal((1, new DateTime(2026, 6, 8)), (League.ResetCount, League.ExpireDate));
        // All runs share one folder and go on from the last. Four days after the start is day 5,
        // seven days after is the day of rest (day 8, not joined), and after 20 days season 2
        // starts at day 1, since it waited for him.
        foreach (var (days, isRunning, day, seasons) in new[] { (4, true, 5, 1), (7, false, 8, 1), (20, true, 1, 2) })
        {
            using var run = new GameRun(dataFolder: _folder, remote: Remote, start: begin.AddDays(days));
            run.ComeHome();
            run.Run(5);
            run.ComeHome();
            // Read from the file and not from the manager, so that it is the stored state which is
            // checked.
            var saved = new SaveFile<LeaderBoardState>("le_bo_in_da").Load();
            Assert.Equal((isRunning, day, seasons), (saved.IsJoined, saved.Day, saved.ResetCount));
            Assert.Empty(run.Errors);
        }
    }

    [Fact]
    public void A_match_is_paid_once_though_the_window_closes_in_the_league()
    {
        long coins;
        using (var run = Open())
        {
            run.StartMatch();
            run.Press("BTN_TapToContinue", 60);
            run.RunUntil(() => run.Host.FindAll<LeaderBoardView>().Count > 0, 10);
            // The match isn't in the wallet yet while the league is open, so its coins are added
            // to what is expected after the restart.
            coins = UserDataManager.Wallet.Coin + run.Match!.Outcome!.Coin;
            run.Host.Quit();
        }

        using (new GameRun(dataFolder: _folder)) Assert.Equal(coins, UserDataManager.Wallet.Coin);
    }

    /// <summary>A match waits for the call before it pays.</summary>
    [Fact]
    public void Whoever_waits_for_a_league_that_cant_be_shown_is_called_once()
    {
        using var host = TestHost.StartWithSamples();
        var errors = host.Lines(ELogKind.Error);
        UserDataManager.Init();
        int calls = 0;
        League.ShowLeaderBoard(EEnterType.Score_Review, doneCallback: () => calls++);
        // Without its tables the league takes no points (-1), yet the callback comes at once and
        // no error is logged.
        Assert.Equal((-1, 1, 0), (League.AddPlayerScore(1), calls, errors.Count));

        DataBase.Parse<RemoteConfig>("""[{"key": "", "value": ""}, {"key": "LB_ON", "value": "1"}]""");
        DataBase.Parse<LeaderBoardGradeData>("""[{"id": ""}, {"id": 1, "grade": 1, "ranker_count": 1}]""");
        League.TryGetButton(new SceneObject("Lobby").Transform, static () => true);
        errors.Clear();
        League.ShowLeaderBoard(EEnterType.Score_Review, doneCallback: () => calls++);
        // Now the league takes the point (0 instead of -1) but fails to show itself: one error,
        // and the callback still comes exactly once more.
        Assert.Equal((0, 2, 1), (League.AddPlayerScore(1), calls, errors.Count));
    }

    private static readonly Dictionary<string, string> Remote = new() { ["LB_UNLOCK_ATTEMPT"] = "1", ["AB_P_T"] = "5" };

    private static (int Skins, long Gems) Owned() => (SkinShopManager.Instance.HasSkinCount, UserDataManager.Wallet.Gem);

    private static void AddBox()
    {
        // A reward that isn't single names a group, here Box, whose three rows are all paid.
        AddRewards((int)ELeaderBoardRewardType.Box_Bronze, isSingle: false, Box);
        DataBase.Parse<LeaderBoardRewardData>($$"""
            [{}, {"id": {{Box}}, "group": {{Box}}, "reward_type": 4, "value": 7},
            {"id": {{Box + 1}}, "group": {{Box}}, "reward_type": 6, "value": 1},
            {"id": {{Box + 2}}, "group": {{Box}}, "reward_type": 7, "value": 1}]
            """);
    }

    // For every rank, in place of all others.
    private static void AddRewards(int type, bool isSingle, int identifier)
    {
        int group = LeaderBoardGradeData.GetData(ELeaderBoardGrade.Bronze)!.ranking_group;
        // Emptied first, or the usual rewards of the Bronze group would stay beside the new rows.
        LeaderBoardRankingData.GetRankDict(group)!.Clear();
        // The outer string turns {{}} into one empty leading row, while the inner one, with two
        // dollar signs, fills in whatever stands in double braces. Rank 1 gets the id 1000001.
        DataBase.Parse<LeaderBoardRankingData>($"[{{}}, {string.Join(", ", Enumerable.Range(1, 50).Select(rank =>
            $$"""{"id": {{Box + rank}}, "group": {{group}}, "rank": {{rank}}, "reward_type": {{type}}, "is_single_reward": {{(isSingle ? "true" : "false")}}, "identifier": {{identifier}}}"""))}]");
    }

    // In its first season, which has begun just now.
    private GameRun Open(DateTime? start = null)
    {
        var run = new GameRun(dataFolder: _folder, remote: Remote, start: start);
        AddBox();
        UserDataManager.Stage.OnStartGame();
        GameFlowManager.Instance.EnterLobby();
        run.ComeHome();
        return run;
    }
}
