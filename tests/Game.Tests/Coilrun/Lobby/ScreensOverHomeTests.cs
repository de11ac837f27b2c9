/*
 * Clicks one after another through buttons of the home screen in a full game run and checks after
 * each click that LobbyManager is quiet exactly when home is on top at its start point. When a
 * click has covered home, the test presses BTN_Close and waits for home before it goes on to the
 * next button.
 */
using Coilrun.BoostItem;
using Coilrun.Lobby;
using Coilrun.Setting;
using Coilrun.Upgrade;
using Engine.UI;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Lobby;

public sealed class ScreensOverHomeTests
{
    private const string StartButton = "BTN_TapToStart";

    // Then there is a race, too.
    private static readonly Dictionary<string, string> Remote = new()
    {
        [RemoteConfig.E_O_EAT_ATTEMPT] = "0",
        [RemoteConfig.E_O_EAT_ATTEMPT_FIRST] = "0",
    };

    /// <summary>Else one would open beneath the other, and the player could leave neither.</summary>
    [Fact]
    public void What_comes_by_itself_waits_until_the_player_has_left_whatever_home_opens()
    {
        using var run = new GameRun(start: new DateTime(2026, 12, 24, 12, 0, 0, DateTimeKind.Utc), remote: Remote);
        run.GoToStage(8);
        GameRun.EnterLobbyAfter(matches: 100);
        run.ComeHome();
        run.RunUntil(static () => LobbyManager.Instance.IsQuiet, 10);
        int screens = 0;
        // The buttons are collected once, before the first click, so a screen that opens during
        // the loop adds none of its own.
        foreach (var button in FindButtons(run))
        {
            button.Click();
            run.Run(0.5);
            Assert.Equal(SeesHome(run), LobbyManager.Instance.IsQuiet);
            // Some only tell something in a bubble.
            if (SeesHome(run)) continue;
            screens++;
            run.Press("BTN_Close");
            run.RunUntil(() => SeesHome(run), 2);
            Assert.True(LobbyManager.Instance.IsQuiet);
        }

        // If no click had covered home, the loop would pass without having closed anything; at
        // least two screens must have opened.
        Assert.True(screens > 1);
        Assert.Empty(run.Errors);
    }

    // Neither those that start a match nor those that may start a video.
    private static List<Button> FindButtons(GameRun run) => run.Host.FindActive<Button>().FindAll(static button =>
        (button.GetInParents<HomeView>() is not null && button.Name != StartButton
            && button.GetInParents<UpgradeButton>() is null && button.GetInParents<BoostButton_Coin>() is null)
        || button.GetInParents<SettingButton>() is not null);

    /// <summary>
    /// Takes the first canvas found at the start point and looks for a HomeView above it. With no
    /// canvas there the list pattern fails, and home counts as not seen.
    /// </summary>
    private static bool SeesHome(GameRun run) =>
        run.Host.Canvases.FindAt(LobbyManager.Instance.StartPoint!.Value) is [var top, ..] && top.GetInParents<HomeView>() is not null;
}
