/*
 * Follows the restaurant race through the lobby, the result screen and the revive screen of the
 * running game. ComeHome starts a game with the race switched on and enters the lobby, where the
 * guide and then the ranking appear. The tests press their buttons, step the clock past the end of
 * the race and check that the player can go on. RaceHost supplies a sure victory, and the race
 * manager is a singleton shared by the tests and the game.
 */
using System.Runtime.CompilerServices;
using Coilrun;
using Coilrun.Field;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.SessionEvent.Restaurant.UI;
using Coilrun.UserData;
using Engine;
using Engine.UI;
using Ostrel.Ads.Native;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.SessionEvent.Restaurant;

/// <summary>The race as the player finds it at home.</summary>
public sealed class RaceTests : IDisposable
{
    private const double LongAfter = 2 * 3600; // seconds
    private const double Title = 1.5; // seconds; before, nothing can be pressed
    /// <summary>
    /// Each button stands for its screen: the tests tell what is open by which of them is shown.
    /// </summary>
    private const string Guide = "BTN_TapToContinue", Ranking = "BTN_Close", Prize = "BTN_Claim", Leave = "BTN_Leave", Home = "BTN_TapToStart";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("race-");

    private static RestaurantEventManager Race => RestaurantEventManager.Instance;

    public void Dispose() => _folder.Delete(recursive: true);

    /// <summary>The lobby waits for what he sees there, and what replaces it must let it go on too.</summary>
    [Theory]
    [InlineData(Guide)]
    [InlineData(Ranking)]
    [InlineData(Home)]
    public void Wherever_the_time_runs_out_he_sees_the_end_and_can_start_the_next_match(string last)
    {
        using var run = ComeHome();
        // Presses what comes before the screen under test: nothing for the guide, the guide for
        // the ranking, and both for the home button.
        foreach (string button in new[] { Guide, Ranking }.TakeWhile(button => button != last)) run.Press(button);
        run.RunUntil(() => run.IsShown(last), 20);
        // The time runs out while that screen is open, not before it.
        run.Host.Step(LongAfter);
        // Which of the two appears depends on the place he reached against his rivals, which this
        // test does not control.
        run.RunUntil(() => run.IsShown(Prize) || run.IsShown(Leave), 10);
        run.Run(Title);
        run.ComeHome();
        Assert.False(Race.IsLive);
        run.StartMatch();
        run.RunUntil(() => run.Match!.Progress > 0, 20);
        Assert.Empty(run.Errors);
    }

    /// <summary>The first place wins a box.</summary>
    [Fact]
    public void What_he_won_is_his_even_if_the_game_ends_while_he_opens_it()
    {
        // A copy in a folder of its own, so nothing the first run saves while closing can reach
        // the second.
        string killed = Path.Combine(_folder.FullName, "killed");
        long gems;
        using (var run = ComeHome(Path.Combine(_folder.FullName, "run")))
        {
            run.Press(Guide);
            run.Press(Ranking);
            // Makes the first place certain, because only a prize puts the claim button on the
            // screen.
            RaceHost.PlayForVictory();
            Race.TryStartLive();
            run.Host.Step(LongAfter);
            run.RunUntil(() => run.IsShown(Prize), 10);
            run.Run(Title);
            run.Press(Prize);
            Assert.False(Race.IsLive);
            // Read after the press and just before the copy, so a higher number in the next run
            // can only have come from the prize it still owed.
            gems = UserDataManager.Wallet.Gem;
            run.CopyData(killed);
        }

        using var next = new GameRun(dataFolder: killed);
        next.ComeHome();
        Assert.True(UserDataManager.Wallet.Gem > gems);
        Assert.False(Race.IsLive);
    }

    /// <summary>It would lie over the lobby, and closing it there would take the counters away.</summary>
    [Fact]
    public void The_result_has_room_for_race_and_poster_and_once_he_leaves_it_no_guide_opens()
    {
        using var run = ComeHome();
        run.Press(Guide);
        run.Press(Ranking);
        Race.OnStartGame();
        // The result is opened directly with made-up numbers, so no match has to be played out.
        // The race adds its panel through the callback.
        ObjectUtil.OpenView<RewardView_TimeAttack>("Field/UI/RewardView_TimeAttack")!.Init(new RewardViewContext
        {
            Outcome = new MatchOutcome { Reason = EGameOverReason.Fail_By_Enemy, Coin = 1, Gem = 0, ShownCoin = 1 },
            Stage = 1,
            HasPoster = true,
            ShowMultiplierPanel = Race.ShowMultiplierPanelToRewardView,
            OnClickNothanks = static _ => { },
            OnClickRV = static (_, _, _) => { },
        });
        run.RunUntil(() => run.IsShown("BTN_NoThanks"), 20);
        var panel = run.Host.FindAll<RestaurantMultiplierRewardPanel>()[0];
        var poster = run.Host.FindActive<NativeAdBinderForUI>().Single();
        // Both are compared in screen coordinates, since they may sit under different parents.
        Assert.False(OnScreen(panel.Transform).Overlaps(OnScreen(poster.Card)));
        var guide = panel.SceneObject.GetAllInChildren<Button>().Single();
        Assert.True(guide.IsInteractable);
        run.Press("BTN_NoThanks");
        // The button may still exist while the result closes, but a press on it must no longer
        // open the guide.
        Assert.False(guide.IsInteractable);
    }

    [Fact]
    public void A_life_that_was_paid_with_gems_leaves_nothing_of_its_match_in_memory()
    {
        using var run = ComeHome();
        var match = PayWithGems(run);
        // By now the test holds only a weak reference, so the list survives just if the game still
        // keeps one of its callbacks.
        GC.Collect();
        Assert.False(match.IsAlive);
    }

    private static Rect OnScreen(Transform transform)
    {
        var place = (RectTransform)transform;
        // Turns two opposite corners of the local rectangle into screen points and spans a
        // rectangle between them.
        return Rect.Between(place.ToScreen(place.Rect.Min), place.ToScreen(place.Rect.Min + place.Rect.Size));
    }

    // Apart, so that no local variable of the test keeps it.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference PayWithGems(GameRun run)
    {
        // Both callbacks capture this list, so whatever holds on to either of them keeps the list
        // alive too.
        var match = new List<int>();
        Race.ShowReviveView(_ => match.Add(1), () => match.Add(0), isVIPRevive: false, playerReviveCount: 0);
        // The gems must be there before the button is pressed, or the revival could not be paid
        // for.
        UserDataManager.Wallet.UpdateGem(1000, new SourceInfo(ECurrencySource.Etc));
        run.RunUntil(() => run.IsShown("BTN_NoThanks"), 5);
        run.Press("BTN_Revive_Currency");
        // One entry means that a single callback ran, and ran once.
        Assert.Single(match);
        return new WeakReference(match);
    }

    private static GameRun ComeHome(string? folder = null)
    {
        var run = new GameRun(dataFolder: folder, remote: new Dictionary<string, string>
        {
            [RemoteConfig.E_O_EAT_ON] = "1", [RemoteConfig.E_O_EAT_ATTEMPT] = "0",
        });
        // Set before the lobby is entered, because the race begins on the way in.
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(1);
        GameFlowManager.Instance.EnterLobby(skipProgressReward: true);
        return run;
    }
}
