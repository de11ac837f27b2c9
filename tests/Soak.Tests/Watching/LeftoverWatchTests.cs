/*
 * Checks that the leftover watch names what a screen leaves behind. Seven things are left on
 * purpose, and the joined report must contain all eight expected words.
 */
using Coilrun.CurrencyHUD;
using Coilrun.Popup;
using Coilrun.Util;
using Engine;
using Ostrel.Util;
using Players;
using Soak.Watching;

namespace Soak.Tests.Watching;

public class LeftoverWatchTests
{
    [Fact]
    public void What_a_screen_forgot_to_take_away_is_found()
    {
        using var run = new GameRun();
        run.GoToStage(2);
        var watch = new LeftoverWatch();
        watch.OnStart(run);
        // Nothing may be reported before the leftovers are made, or the words below would prove
        // little.
        Assert.Empty(watch.FindAtHome(run));
        TemporaryViewHelper.CreateTouchBlocker();
        CurrencyHUDManager.Instance.Apply(EHUDState.Hide, "ForgottenView");
        new SceneObject("ForgottenPopup").Add<TemporaryPopup>();
        FocusOverlayHelper.Apply(new SceneObject("Focused"), 0);
        SimpleLoading.ShowPartsOfScreen();
        MultiTouchHelper.EnableMultiTouch();
        run.Host.Clock.TimeScale = 0;
        string found = string.Join('\n', watch.FindAtHome(run));
        // Each word is checked on its own, so a failure shows which one is missing.
        Assert.All(
            (string[])["touch blocker", "ForgottenView", "ForgottenPopup", "dimmed", "guide", "loading", "fingers", "time"],
            left => Assert.Contains(left, found));
    }
}
