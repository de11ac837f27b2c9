/*
 * Takes the progress track through lobby, boxes, boss and roulette and checks that its rewards are
 * paid once, even if the game ends in between. Most tests begin with Home, which opens a GameRun
 * at a given stage. Win or OpenBoxes then sets up what the lobby finds, and ComeHome or
 * GoToRoulette carries it on. Left has to be read before anything is claimed, since it adds the
 * whole track to the present wallet. Two tests do without GameRun and call Track.Init and
 * Track.Show on a bare host.
 */
using Coilrun;
using Coilrun.CurrencyHUD;
using Coilrun.Lobby;
using Coilrun.Progress;
using Coilrun.SkinShop;
using Coilrun.SkinSlot;
using Coilrun.UserData;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Progress;

/// <summary>The lobby waits for the track, and what hangs on it is paid once.</summary>
public sealed class ProgressManagerTests : IDisposable
{
    /// <summary>
    /// OpenBoxes reads the last row but one of this stage, so its track needs at least two rows.
    /// </summary>
    private const int Stage = 2;

    /// <summary>
    /// Runs of one test share this folder, so a later one goes on with what an earlier one saved.
    /// xUnit makes a new instance for each test, and with it a new folder.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("track-").FullName;

    private static ProgressManager Track => ProgressManager.Instance;

    [Fact]
    public void A_victory_in_the_arena_leads_to_the_next_track()
    {
        using var run = new GameRun(remote: new Dictionary<string, string> { ["AB_P_T"] = "5" });
        // Brings the boss within reach of a single match.
        StageData.GetData(1)!.boss_level = 1;
        GameFlowManager.Instance.EnterLobby();
        Assert.True(run.PlayMatch(Pilot.Good(1)));
        // The victory only sets the flag. The stage moves from 1 to 2 on the way home, where the
        // flag is cleared again.
        Assert.Equal((1, true), (Track.Stage, Track.IsStageBossClear));
        run.ComeHome();
        Assert.Equal((2, false), (Track.Stage, Track.IsStageBossClear));
        Assert.Empty(run.Errors);
    }

    /// <summary>Three boxes and a boss: one after the other, then the new stage.</summary>
    [Fact]
    public void A_cleared_stage_pays_all_that_is_left_and_shows_the_next_one()
    {
        using var run = Home(Stage);
        var (coins, gems) = Left(Stage);
        Win(run);
        var shown = run.Match;
        run.ComeHome();
        Assert.Equal((coins, gems), (UserDataManager.Wallet.Total_Coin_Get, UserDataManager.Wallet.Total_Gem_Get));
        Assert.Equal((Stage + 1, false), (Track.Stage, Track.IsStageBossClear));
        Assert.Equal(EProgressRewardState.NoBox, Track.RewardState);
        // The match behind the lobby must be the same object as before the payout, not one built
        // anew for the next stage.
        Assert.Same(shown, run.Match);
        Assert.Empty(run.Errors);
    }

    /// <summary>Levels alone open some of it. What was taken stays taken, and the boss pays the rest.</summary>
    [Fact]
    public void What_a_level_has_opened_is_taken_with_one_tap_and_not_again_after_the_victory()
    {
        using var run = Home(Stage);
        var (coins, gems) = Left(Stage);
        OpenBoxes(run);
        run.Press("BTN_Get");
        run.ComeHome();
        Assert.Equal(EProgressRewardState.Opened, Track.RewardState);
        // Some coins, but not all: at least one box is paid, and something is left for the boss.
        Assert.InRange(UserDataManager.Wallet.Total_Coin_Get, 1, coins - 1);

        Win(run);
        run.ComeHome();
        // Both totals were worked out before the first claim, so a box paid twice would exceed
        // them.
        Assert.Equal((coins, gems), (UserDataManager.Wallet.Total_Coin_Get, UserDataManager.Wallet.Total_Gem_Get));
    }

    [Fact]
    public void Whoever_presses_on_sees_sooner_what_he_has_opened()
    {
        var (calm, hasty) = (WaitForBoxes(isHasty: false), WaitForBoxes(isHasty: true));
        // If the calm run takes 10 seconds, the hasty one has to stay below 6.
        Assert.True(hasty < calm * 0.6, $"{hasty:F1} s instead of {calm:F1} s");
    }

    [Fact]
    public void The_roulette_opens_after_the_last_coin_has_landed()
    {
        using var run = Home(Stage);
        Win(run);
        run.Press("BTN_Get");
        double landed = 0;
        run.RunUntil(
            () =>
            {
                // Overwritten in every step while coins fly, so it ends up as the last moment of
                // flight. The roulette must follow 0.5 to 0.6 seconds later.
                if (Payout.IsInFlight) landed = run.Host.Clock.Time;
                return run.Host.FindAll<SkinSlotView>().Any();
            },
            10);
        Assert.InRange(run.Host.Clock.Time - landed, 0.5, 0.6);
    }

    /// <summary>Every coin comes once, and the roulette again.</summary>
    [Fact]
    public void A_game_that_ends_at_the_roulette_goes_on_there()
    {
        (long, long) left;
        int skins;
        using (var run = Home(Stage))
        {
            left = Left(Stage);
            skins = SkinShopManager.Instance.HasSkinCount;
            Win(run);
            GoToRoulette(run);
            // An orderly end. The next run is only disposed when it has reached the roulette, and
            // the last one goes all the way home.
            run.Host.Quit();
        }

        // Killed, without a last word.
        using (var run = new GameRun(dataFolder: _folder)) GoToRoulette(run);

        using var last = new GameRun(dataFolder: _folder);
        last.ComeHome();
        Assert.Equal(left, (UserDataManager.Wallet.Total_Coin_Get, UserDataManager.Wallet.Total_Gem_Get));
        // Exactly one skin more, though the roulette had already opened in two earlier runs.
        Assert.Equal((skins + 1, Stage + 1), (SkinShopManager.Instance.HasSkinCount, Track.Stage));
        Assert.Empty(last.Errors);
    }

    [Fact]
    public void Nobody_waits_for_a_track_that_is_out_of_sight()
    {
        using var run = Home(1);
        run.Host.FindAll<HomeView>().Single().SceneObject.SetActive(false);
        // Show doesn't step the host, so 1 means that the callback came at once.
        Assert.Equal(1, Show());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void Nobody_waits_for_a_track_without_its_template(int stage)
    {
        using var host = TestHost.StartWithSamples();
        UserDataManager.Init();
        UserDataManager.Stage.SetStage_Cheat(stage);
        Track.Init(new SceneObject("Home").Transform);
        var errors = host.Lines(ELogKind.Error);
        // The missing template costs one error line, but the lobby still gets its callback.
        Assert.Equal(1, Show());
        Assert.Single(errors);
    }

    [Fact]
    public void A_stage_without_rewards_has_an_empty_track()
    {
        using var host = TestHost.Start();
        new SceneObject("App").Add<App>();
        UserDataManager.Init();
        Track.Init(new SceneObject("Home").Transform);
        int done = 0;
        Track.Show(static (_, _, _) => { }, () => done++);
        // Another second must not bring a second callback. The promotion callback is ignored here,
        // so done can't depend on it.
        host.Run(1);
        Assert.Equal((1, EProgressRewardState.Unknown), (done, Track.RewardState));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// Returns how often done was called before Track.Show came back: 1 if nobody has to wait, 0 if
    /// the track is still busy. The promotion is confirmed at once, so it never holds up the
    /// result.
    /// </summary>
    private static int Show()
    {
        int done = 0;
        Track.Show(static (_, _, promoted) => promoted(), () => done++);
        return done;
    }

    /// <summary>
    /// Stands in for a won match: the stage is cleared and the boss flag set before EnterLobby, so
    /// that the lobby finds both. The snake is put to rest only afterwards, because it is taken
    /// from the match that is there then.
    /// </summary>
    private static void Win(GameRun run)
    {
        UserDataManager.Stage.OnClearStage();
        Track.SetStageBossClearFlag(true);
        GameFlowManager.Instance.EnterLobby();
        RestSnake(run);
        run.Run(0.1);
    }

    private static void OpenBoxes(GameRun run)
    {
        // Dying at the level of the last row but one opens everything except the boss's reward.
        // With four rows that is index 2.
        UserDataManager.Stage.OnDiePlayer(ProgressData.GetDataList(Stage)![^2].LevelFor(StageData.GetData(Stage)!.boss_level));
        GameFlowManager.Instance.EnterLobby();
        run.RunUntil(() => run.IsShown("BTN_TapToStart"), 5);
        Assert.Equal(EProgressRewardState.Notopen, Track.RewardState);
        run.Host.FindAll<ProgressRewardButton>().First(static button => button.State == EProgressButtonState.Ready)
            .SceneObject.GetInChildren<Button>()!.Click();
    }

    /// <summary>
    /// Runs without the shared folder, so the calm and the hasty measurement both start from
    /// nothing. Only the time after OpenBoxes is counted by the hand.
    /// </summary>
    private static double WaitForBoxes(bool isHasty)
    {
        using var run = new GameRun();
        run.GoToStage(Stage);
        OpenBoxes(run);
        var hand = new QuickHand(run, isHasty);
        hand.GoOn(() => run.IsShown("BTN_Get"));
        return hand.Seconds;
    }

    // At home it eats coins.
    private static void RestSnake(GameRun run) => run.Match!.Player.SceneObject.SetActive(false);

    private static void GoToRoulette(GameRun run)
    {
        run.Press("BTN_Get");
        run.RunUntil(() => run.Host.FindAll<SkinSlotView>().Any(), 10);
        run.Run(1);
    }

    /// <summary>The coins and gems of a whole track, with those that he has.</summary>
    private static (long Coins, long Gems) Left(int stage)
    {
        var rewards = ProgressData.GetDataList(stage)!.SelectMany(static box => box.Rewards).ToList();
        // Only fixed coins and gems are added; rows of other types change neither sum. A wallet of
        // 100 with coin rows of 50 and 70 gives 220.
        return (
            UserDataManager.Wallet.Total_Coin_Get + rewards.Where(static row => row.GlobalRewardType == EGlobalRewardType.Coin_Fixed).Sum(static row => row.global_reward_value),
            UserDataManager.Wallet.Total_Gem_Get + rewards.Where(static row => row.GlobalRewardType == EGlobalRewardType.Gem).Sum(static row => row.global_reward_value));
    }

    /// <summary>
    /// The caller owns the run and must dispose it before another opens on the same folder.
    /// </summary>
    private GameRun Home(int stage)
    {
        var run = new GameRun(dataFolder: _folder);
        run.GoToStage(stage);
        RestSnake(run);
        return run;
    }
}
