using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Shop;

/// <summary>The membership pays for new lives: whoever has just lost one may look at it.</summary>
public static class ReviveVipOffer
{
    public static bool IsOpen => !ShopManager.Instance.CheckVIP()
        && UserDataManager.Stage.TotalAttempt >= RemoteConfig.REVIVE_VIP_ON_TRY_COUNT.RemoteConfigAsInt();

    /// <param name="source">Where it was pressed.</param>
    /// <param name="onClose">Called when the player comes back from the shop.</param>
    public static void Show(AnalyticsHelper.EVipShopSource source, Action onClose)
    {
        AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.Popup);
        AnalyticsHelper.Shop.SetVipShopSource(source);
        AnalyticsHelper.Shop.SetShopEntrySource("VIP");
        ShopManager.Instance.ShowStandaloneShop(EShopScrollType.VIP, onClose);
    }
}
