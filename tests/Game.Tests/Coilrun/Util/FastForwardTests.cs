/*
 * Shows that FastForward raises the clock's time scale while the pointer is held on empty ground,
 * and puts back the scale it found once the press ends or its object is destroyed. Two tests read
 * the scale directly. The third plays the same victory twice through Win, calm and hasty, and
 * compares purse and real time.
 */
using System.Numerics;
using Coilrun.Lobby;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Players;

namespace Game.Tests.Coilrun.Util;

/// <summary>Who presses all the time sees his prizes pass quickly, and loses none.</summary>
public sealed class FastForwardTests
{
    private static readonly Vector2 Free = new(540, 1150);

    [Fact]
    public void Time_runs_faster_while_somebody_presses_on_nothing_and_never_longer_than_it_is_there()
    {
        using var host = TestHost.Start();
        // A scale other than 1 tells whether the old value comes back or merely 1.
        host.Clock.TimeScale = 2;
        host.Pointer.Press(Free);
        host.Run(0.1);
        var fastForward = new SceneObject("Prizes").Add<FastForward>();
        host.Run(0.1);
        Assert.Equal(2, host.Clock.TimeScale); // he steered when it came
        host.Pointer.Release(Free);
        // A press that was held before the component came does not count, so a new one is needed.
        host.Pointer.Press(Free);
        host.Run(0.1);
        double fast = host.Clock.TimeScale;
        Assert.True(fast > 2);
        // Another screen with prizes opens over this one.
        var above = new SceneObject("More prizes").Add<FastForward>();
        host.Pointer.Release(Free);
        host.Pointer.Press(Free);
        host.Run(0.1);
        Assert.Equal(fast, host.Clock.TimeScale);
        above.SceneObject.Destroy();
        // Two components do not multiply the speed, and the upper one, going while the pointer is
        // still down, must not end it for the lower one.
        Assert.Equal(fast, host.Clock.TimeScale);
        host.Pointer.Release(Free);
        host.Run(1);
        Assert.Equal(2, host.Clock.TimeScale);
        host.Pointer.Press(Free);
        host.Run(0.1);
        // Destroyed in the middle of a press, it has to restore the scale at once, for no frame
        // follows.
        fastForward.SceneObject.Destroy();
        Assert.Equal(2, host.Clock.TimeScale);
    }

    [Fact]
    public void A_button_is_pressed_in_the_usual_time()
    {
        using var host = TestHost.Start();
        new SceneObject("Button", place: new AreaTransform()).Add<Button>();
        new SceneObject("Prizes").Add<FastForward>();
        host.Run(0.1);
        host.Pointer.Press(Free);
        host.Run(0.1);
        Assert.Equal(1, host.Clock.TimeScale);
    }

    [Fact]
    public void A_victory_pays_the_same_to_whoever_presses_all_the_time_and_lets_him_go_on_sooner()
    {
        var (calm, hasty) = (Win(isHasty: false), Win(isHasty: true));
        Assert.Equal(calm.Purse, hasty.Purse);
        Assert.True(hasty.Seconds < calm.Seconds * 0.6, $"{hasty.Seconds:F1} s instead of {calm.Seconds:F1} s");
    }

    private static (double Seconds, (long Coins, long Gems, int Skins, int Stage) Purse) Win(bool isHasty)
    {
        using var run = new GameRun(remote: new Dictionary<string, string> { ["AB_P_T"] = "1" });
        run.Press("BTN_TapToStart");
        var match = run.Match!;
        run.Duel(ahead: 0);
        double start = run.Host.Clock.RealTime;
        // Each round lasts 0.1 s. The hasty player presses in the first, releases in the second
        // and so on, until the lobby is quiet.
        for (bool isDown = false; !LobbyManager.Instance.IsQuiet; isDown = !isDown)
        {
            if (isHasty && isDown) run.Host.Pointer.Release(Free);
            else if (isHasty) run.Host.Pointer.Press(Free);
            run.AutoPlay();
            // At home it eats coins.
            if (run.Match != match) run.Match!.Player.SceneObject.SetActive(false);
            run.Run(0.1);
        }

        Assert.Empty(run.Errors);
        var wallet = UserDataManager.Wallet;
        return (
            run.Host.Clock.RealTime - start,
            (wallet.Total_Coin_Get, wallet.Total_Gem_Get, SkinShopManager.Instance.HasSkinCount, UserDataManager.Stage.StageNumber));
    }
}
