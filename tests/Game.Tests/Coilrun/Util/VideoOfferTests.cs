/*
 * Checks that the home tab does nothing while a shop waits for a rewarded video, and works again
 * once the waiting is over. Check runs the same course for both shops: open, ask for a video,
 * press home, wait, press home again.
 */
using Coilrun.Lobby;
using Coilrun.Shop.UI;
using Engine.UI;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Util;

public sealed class VideoOfferTests
{
    /// <summary>It would open over the match that he has begun meanwhile.</summary>
    [Fact]
    public void Nobody_leaves_a_shop_while_his_video_still_loads()
    {
        // The video is never ready, so the request stays open long enough to press the tab during
        // it.
        using var run = new GameRun(adFaults: "rewarded=not-ready");
        GameRun.EnterLobbyAfter(matches: 3);
        run.Run(3);
        Check(ELobbyButtonType.CustomShop, static run => run.Press("BTN_RVJam"));
        Check(ELobbyButtonType.Shop, static run =>
        {
            // The first gems of a day need no video.
            var gems = run.Host.FindAll<GemDailyOffer>()[0];
            // The first round takes the free gems, the second asks for the video.
            for (int i = 0; i < 2; i++) gems.OnButtonEvent(gems.GetInChildren<Button>()!);
        });

        void Check(ELobbyButtonType shop, Action<GameRun> watch)
        {
            LobbyManager.Instance.SetMenu(shop);
            run.Run(1);
            watch(run);
            PressHome();
            Assert.Equal(shop, LobbyManager.Instance.FocusButtonType);
            run.Run(8);
            PressHome();
            Assert.Equal(ELobbyButtonType.Home, LobbyManager.Instance.FocusButtonType);
        }

        void PressHome()
        {
            var tab = run.Host.FindAll<LobbyMenuButton>().Single(static tab => tab.Type == ELobbyButtonType.Home);
            var place = tab.RTF.ToScreen(tab.RTF.Rect.Center);
            run.Host.Pointer.Press(place);
            run.Run(0.1);
            run.Host.Pointer.Release(place);
            run.Run(0.1);
        }
    }
}
