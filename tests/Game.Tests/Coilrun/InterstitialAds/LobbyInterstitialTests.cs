/*
 * Plays a full GameRun per row to check that the lobby interstitial and its countdown appear
 * together or not at all. The player comes home, the ad interval runs out, the lobby timer starts,
 * and nine seconds are then watched second by second. A purchase or a first stage of 99 has to
 * keep both away.
 */
using Coilrun.InterstitialAds;
using Coilrun.Shop;
using Engine.UI;
using Ostrel.Ads.Intervals;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.InterstitialAds;

public class LobbyInterstitialTests
{
    [Theory]
    [InlineData(false, "0", true)]
    [InlineData(true, "0", false)]
    [InlineData(false, "99", false)]
    public void Who_leaves_the_lobby_alone_is_told_of_the_ad_that_comes_and_of_no_other(bool isPaying, string firstStage, bool isDue)
    {
        using var run = new GameRun(
            remote: new Dictionary<string, string>
            {
                ["IS_LOBBY_ON"] = "1", ["IS_ATTEMPT"] = "0", ["IS_START_LV"] = firstStage, ["IS_INTERVAL"] = "0",
                ["IS_LOBBY_CNTDN_DELAY"] = "1", ["IS_LOBBY_CNTDN"] = "3",
            },
            store: "never");
        run.ComeHome();
        while (!DynamicIntervalManager.Instance.IsIntervalOver) run.Host.Step(0.25);
        LobbyInterstitalManager.Instance.PlayTimer();
        // Bought after PlayTimer, so the paying row covers a timer that has already been started.
        if (isPaying) ShopManager.Instance.PurchaseIap(null, ShopManager.Instance.GetIapPackage(EProductName.gem1)!, null);
        bool comes = false, isTold = false;
        for (int second = 0; second < 9; second++)
        {
            run.Run(1);
            // Both flags are gathered with |=, so one sighting in nine samples is enough.
            comes |= run.Host.Front != run.Host;
            isTold |= run.Host.Canvases.FindActive<LobbyInterstitialCountdownView>().Exists(static view => view.GetInChildren<CanvasGroup>()!.Alpha > 0);
        }

        Assert.Equal((isDue, isDue), (comes, isTold));
    }
}
