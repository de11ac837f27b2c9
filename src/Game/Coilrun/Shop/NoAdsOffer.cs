using Coilrun.Lobby;
using Coilrun.Shop.UI;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop;

/// <summary>The lobby's button for a game without ads. It comes once the player has seen one that he didn't ask for.</summary>
internal sealed class NoAdsOffer : ILobbyOffer
{
    private const string PATH_BUTTON = "Shop/NoAdsButton";

    private NoAdsButton? _button;

    public NoAdsOffer() => User.RefreshNoAds += ClosePlace;

    public bool IsUnlocked =>
        RemoteConfig.NOADS_ON.RemoteConfigAsInt() == 1 && !User.NoAds && UserDataManager.Analytics.TotalISWatchCount > 0;

    public IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone)
    {
        if (!IsUnlocked) return null;
        if (!_button.IsGone()) return _button.Body;
        _button = ObjectUtil.OpenView<NoAdsButton>(PATH_BUTTON, parent);
        _button?.Init(GoToShop);
        return _button?.Body;
    }

    // The place at the side closes up in the moment in which he buys it.
    private void ClosePlace()
    {
        if (!_button.IsGone()) _button.Transform.Parent?.SceneObject.SetActive(!User.NoAds);
    }

    private static void GoToShop()
    {
        AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.NoAds);
        AnalyticsHelper.Shop.SetVipShopSource(AnalyticsHelper.EVipShopSource.NoAds);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop, EShopScrollType.NoAds);
        ShopManager.Instance.PageByPackage(EProductName.MoneyPack);
    }
}
