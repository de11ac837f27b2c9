/*
 * Plays matches with simulated pointer and button presses, and checks payment, clock, ranking,
 * steering, duel, pauses and the return of rivals. Each of these tests makes a GameRun, sets the
 * match up, often through remote values such as its length, and moves time on with Run, RunUntil
 * or a helper of the run, so levels and pauses can be set between two steps. The tests near the
 * end call the reward and ranking formulas directly and need no run.
 */
using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>Whole matches, played through the pointer without a window.</summary>
public class MatchTests
{
    [Fact]
    public void Matches_in_a_row_leave_nothing_behind()
    {
        // Without talents on which he would spend what he earns.
        var remote = new Dictionary<string, string> { ["AB_P_T"] = "20", [RemoteConfig.LOBBY_TALENT_ICON_ON] = "0" };
        using var run = new GameRun(seed: 3, remote: remote);
        var pilot = Pilot.Decent(1);
        var counts = new List<int>();
        long coins = 0;
        for (int i = 0; i < 5; i++)
        {
            run.PlayMatch(pilot);
            // Compared with the wallet before this match, not with zero, so that one unpaid match
            // shows even after others that paid.
            Assert.True(UserDataManager.Wallet.Coin > coins, "every match pays something");
            coins = UserDataManager.Wallet.Coin;
            counts.Add(run.Host.FindAll<Transform>().Count);
        }

        Assert.Empty(run.Errors);
        // The second match is the measure, since the first may still create things that are kept.
        // With 1000 objects after it, 1099 after the last would pass.
        Assert.True(counts[^1] < counts[1] * 1.1, $"objects after each match: {string.Join(", ", counts)}");
    }

    [Theory]
    [InlineData("BTN_TapToContinue")]
    [InlineData("BTN_NoThanks")]
    public void A_decided_match_is_paid_once_even_when_the_window_closes(string lastSeen)
    {
        string folder = Directory.CreateTempSubdirectory("match-").FullName;
        var remote = new Dictionary<string, string>
        {
            ["AB_P_T"] = "5", [RemoteConfig.E_O_EAT_ON] = "1", [RemoteConfig.E_O_EAT_ATTEMPT_FIRST] = "0",
        };
        long earned;
        int points;
        using (var run = new GameRun(seed: 3, dataFolder: folder, remote: remote))
        {
            var race = RestaurantEventManager.Instance;
            Assert.True(race.TryStartLive());
            run.Press("BTN_TapToStart");
            race.AddPlayerScore(ERestaurantEventScoreType.SnakeHead, run.Match!.Player.BaseInfo.HeadTF, default);
            // The reward screen comes after the result, which has to be pressed away first.
            if (lastSeen == "BTN_NoThanks") run.Press("BTN_TapToContinue", 60);
            run.RunUntil(() => run.IsShown(lastSeen), 60);
            // Nothing is booked yet, so the coins found after the restart must come from what was
            // owed.
            Assert.Equal(0, UserDataManager.Wallet.Coin);
            earned = run.Match!.Outcome!.Coin;
            points = race.RankData.PlayerOnceMultipleScore;
            run.Host.Quit();
        }

        using (new GameRun(dataFolder: folder, remote: remote))
            Assert.Equal((earned, points), (UserDataManager.Wallet.Coin, RestaurantEventManager.Instance.RankData.PlayerScore));
        // Otherwise nothing owed and nothing paid would count as a success.
        Assert.True(points > 0);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_clock_starts_with_the_time_of_the_match()
    {
        using var run = new GameRun(remote: new Dictionary<string, string> { ["AB_P_T"] = "90" });
        run.Match!.ReadyGame();
        Assert.Equal("01:30", TextOf(run, "TMP_Timer"));
    }

    [Fact]
    public void The_result_shows_the_place_that_was_seen_in_the_match()
    {
        using var run = new GameRun();
        run.Press("BTN_TapToStart");
        var player = run.Match!.Player;
        // OvertakePlayer needs a rival below the player each time it is called, and First throws
        // without one.
        player.BaseStat.SetLevelForExpander(100);
        OvertakePlayer();
        player.Die(ESnakeType.Enemy, "");
        // The number stands before the markup, so "7<..." gives 7.
        string seen = TextOf(run, "TMP_Rank").Split('<')[0];
        // The order changes again after the death, so a result that counts afresh would show a
        // different place from the one that was seen.
        OvertakePlayer();
        run.RunUntil(() => run.IsShown("BTN_TapToContinue"), 30);
        Assert.Equal(RankText.Of(int.Parse(seen)), TextOf(run, "TMP_PlayerRank"));

        void OvertakePlayer()
        {
            // One rival from below is lifted past the player: at level 100 he gets 101, and the
            // player drops a place.
            int level = player.BaseStat.Level;
            run.Host.FindAll<EnemySnake>().First(rival => rival.BaseStat.Level < level).BaseStat.SetLevelForExpander(level + 1);
        }
    }

    [Fact]
    public void A_finger_that_is_down_steers_from_the_first_moment_and_after_a_pause()
    {
        using var run = new GameRun();
        var finger = new Vector2(400, 500);
        run.Host.Pointer.Press(finger);
        run.Run(0.1);
        // The finger went down before the start, so the first pull has no new press to begin from.
        GameFlowManager.Instance.StartGame(static _ => { });
        run.Run(0.1);
        Pull(Vector2.UnitX);
        run.Match!.PauseExternal(true);
        run.Run(0.1);
        // The finger wanders 300 along Y during the pause, yet the head must still look along X
        // afterwards. The next pull counts from this new spot.
        run.Host.Pointer.Move(finger += new Vector2(0, 300));
        run.Run(0.1);
        run.Match.PauseExternal(false);
        run.Run(0.1);
        Assert.True(run.Match.Player.BaseInfo.HeadTF.Forward.X > 0.9f, "the way during the pause doesn't count");
        Pull(-Vector2.UnitX);

        void Pull(Vector2 way)
        {
            run.Host.Pointer.Move(finger += way * 150);
            run.Run(0.1);
            // The product serves both directions: a head at -0.95 pulled by -1 gives 0.95.
            Assert.True(run.Match!.Player.BaseInfo.HeadTF.Forward.X * way.X > 0.9f);
        }
    }

    [Theory]
    [InlineData(0, EGameOverReason.Success)]
    [InlineData(-1, EGameOverReason.Fail_By_Boss)]
    public void Who_has_the_boss_s_level_wins_the_duel(int ahead, EGameOverReason reason)
    {
        using var run = new GameRun(remote: new Dictionary<string, string> { ["AB_P_T"] = "1" });
        run.Press("BTN_TapToStart");
        var match = run.Match!;
        // The argument is the player's lead over the boss: at 0 a tie goes to the player, at -1 he
        // loses and dies.
        run.Duel(ahead);
        Assert.Equal(reason, match.Outcome!.Reason);
        Assert.Equal(reason == EGameOverReason.Fail_By_Boss, match.Player.IsDead);
    }

    [Fact]
    public void A_match_stands_still_until_the_last_cause_is_over()
    {
        using var run = new GameRun();
        run.Press("BTN_TapToStart");
        var match = run.Match!;
        match.PauseExternal(true);
        match.PauseInternal(EPauseCause.TimeOver, true);
        // Two causes hold the match, and lifting this one must not let it move while TimeOver
        // stays.
        match.PauseExternal(false);
        var (place, progress) = (match.Player.HeadPosition, match.Progress);
        run.Run(1);
        Assert.Equal((place, progress), (match.Player.HeadPosition, match.Progress));
        match.PauseInternal(EPauseCause.TimeOver, false);
        run.Run(1);
        Assert.True(match.Progress > progress && match.Player.HeadPosition != place);
    }

    /// <summary>Rivals come back by the time that is played, however fast that passes and whatever the computer's clock says.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(10, 0)]
    [InlineData(1, -3)]
    public void Rivals_come_back_in_time(double speed, int clockSetBy)
    {
        using var run = new GameRun();
        run.Press("BTN_TapToStart");
        run.Host.Clock.TimeScale = speed;
        ((SteppedDeviceClock)run.Host.Clock.Device).UtcStart += TimeSpan.FromHours(clockSetBy);
        // The list is kept and counted again at the end, so a rival who comes back has to do so in
        // the same object.
        var rivals = run.Host.FindAll<EnemySnake>();
        foreach (var rival in rivals) rival.Die(ESnakeType.Player, "");
        // Ten seconds of play in each case: at speed 10, one second is run.
        run.Run(10 / speed);
        Assert.True(rivals.Count(rival => !rival.IsDead) >= 4);
    }

    [Theory]
    [InlineData(EGameOverReason.Fail_By_Enemy, 1)]
    [InlineData(EGameOverReason.Fail_By_Boss, 2)]
    [InlineData(EGameOverReason.Success, 3)]
    public void Gems_tell_how_far_the_player_came(EGameOverReason reason, int gems) =>
        Assert.Equal(gems, RewardRules.Gem(reason));

    [Theory]
    [InlineData(0, 0, 37)]
    [InlineData(0.1f, 0, 41)] // 3.7 more, rounded up
    [InlineData(0, 5, 42)]
    public void Collected_coins_are_paid_with_what_talents_add(float ratio, int amount, long paid) =>
        Assert.Equal(paid, RewardRules.Coin(37, ratio, amount));

    [Fact]
    public void A_vip_gets_a_fifth_more_rounded_up_before_talents_count()
    {
        // 37 * 1.2 = 44.4 becomes 45, and 45 * 1.1 = 49.5 becomes 50.
        Assert.Equal(45, RewardRules.WithVipBonus(37));
        Assert.Equal(50, RewardRules.Coin(RewardRules.WithVipBonus(37), 0.1f, 0));
    }

    /// <summary>
    /// One place is worth 0.125 of 80, which is 10. The tenth is nine places behind the first: 80 -
    /// 90 is held at 0. The fourth is ten ahead of the fourteenth: 80 + 100 = 180.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 80)]
    [InlineData(1, 2, 70)]
    [InlineData(1, 10, 0)]
    [InlineData(14, 4, 180)]
    public void Others_seem_to_earn_by_their_place(int playerRank, int rank, long coins) =>
        Assert.Equal(coins, RankedSnake.CoinOf(80, playerRank, rank, 0.125f));

    /// <summary>
    /// Single throws if the name is missing or found twice, so a test can't read some other text by
    /// mistake.
    /// </summary>
    private static string TextOf(GameRun run, string name) => run.Host.FindAll<Text>().Single(text => text.Name == name).Value;
}
