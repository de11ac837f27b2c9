using Coilrun.InterstitialAds;
using Coilrun.Shop;
using Ostrel.Ads.Intervals;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.InterstitialAds;

public class LobbyInterstitialTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_ad_comes_to_who_leaves_the_lobby_alone_but_not_while_he_pays(bool isPaying)
    {
        using var run = new GameRun(
            remote: new Dictionary<string, string>
            {
                ["IS_LOBBY_ON"] = "1", ["IS_ATTEMPT"] = "0", ["IS_START_LV"] = "0", ["IS_INTERVAL"] = "0",
                ["IS_LOBBY_CNTDN_DELAY"] = "1", ["IS_LOBBY_CNTDN"] = "3",
            },
            store: "never");
        run.ComeHome();
        while (!DynamicIntervalManager.Instance.IsIntervalOver) run.Host.Step(0.25);
        LobbyInterstitalManager.Instance.PlayTimer();
        if (isPaying) ShopManager.Instance.PurchaseIap(null, ShopManager.Instance.GetIapPackage(EProductName.gem1)!, null);
        bool comes = false;
        for (int second = 0; second < 9; second++)
        {
            run.Run(1);
            comes |= run.Host.Front != run.Host;
        }

        Assert.Equal(!isPaying, comes);
    }
}
