using System.Numerics;
using Coilrun.BoostItem;
using Coilrun.Lobby;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.Shop.UI;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop;

/// <summary>The shops: the big one as a tab of the lobby or over another screen, and the small one of a match's break.</summary>
public sealed partial class ShopManager
{
    private const string VIEW_SHOP_PATH = "Shop/ShopView";
    private const string MINISHOP_VIEW_PATH = "Shop/MiniShopView";

    private ShopView? _shopView;
    private List<BaseIapPackage> _missingInShop = [];
    private MiniShopView? _miniShopView;
    private BannerAdaptView? _bannerAdaptView;
    private Action? _onCloseShop;
    private Action? _onCloseMiniShop;

    /// <summary>Shows the shop as a tab of the lobby.</summary>
    public void ShowShopTab(RectTransform parent, EShopScrollType scrollType)
    {
        if (ShowShopView(parent, scrollType, isPopup: false, null)) ReportVisit();
    }

    public void HideShopTab() => _shopView?.Hide();

    /// <summary>Shows the shop over another screen.</summary>
    /// <param name="scrollType">Where it begins.</param>
    /// <param name="done">Called when it closes; at once when it can't open.</param>
    public void ShowStandaloneShop(EShopScrollType scrollType, Action? done)
    {
        if (_bannerAdaptView.IsGone()) _bannerAdaptView = TemporaryViewHelper.CreateBannerAdaptView();
        _bannerAdaptView?.SceneObject.SetActive(true);
        if (ShowShopView(_bannerAdaptView?.ScreenRTF, scrollType, isPopup: true, done)) ReportVisit();
    }

    /// <summary>Turns to a pack in the open shop.</summary>
    public void PageByPackage(EProductName name) => _shopView?.PageByPackage(name);

    /// <summary>Turns to the pack that holds a skin.</summary>
    public void PageBySkin(int skinID) => _shopView?.PageBySkin(skinID);

    /// <summary>Turns to the pack that holds a look of feed.</summary>
    public void PageByFeedSkin(int feedSkinID) => _shopView?.PageByFeedSkin(feedSkinID);

    /// <summary>Shows all that ends the ads.</summary>
    /// <param name="onClose">Called when it closes, also after a purchase; at once when it can't open.</param>
    public void ShowMiniShop(Action onClose)
    {
        _onCloseMiniShop += onClose;
        if (_miniShopView.IsGone()) _miniShopView = CreateMiniShopView();
        if (_miniShopView is null)
        {
            OnCloseMiniShop();
            return;
        }

        _miniShopView.Show();
        AnalyticsHelper.Shop.ClearPurchasedProducts();
    }

    // It is at home, and a match isn't left for it.
    private static PiggybankModel? FindPiggybank() =>
        PiggybankEventManager.Instance.IsOngoing() && LobbyManager.Instance.FocusButtonType != ELobbyButtonType.Unknown
            ? PiggybankEventManager.Instance.GetModel()
            : null;

    private static void ReportVisit()
    {
        UserDataManager.Analytics.OnVisitSource(ESourceType.Shop);
        AnalyticsHelper.Shop.ClearPurchasedProducts();
        AnalyticsHelper.Do_SendCustomeEvent_ShopEnter();
    }

    // One that is open already only scrolls, and everybody who waits for its end hears of it.
    private bool ShowShopView(RectTransform? parent, EShopScrollType scrollType, bool isPopup, Action? done)
    {
        RefreshShopView();
        _onCloseShop += done;
        if (_shopView is null)
        {
            OnHideShop();
            return false;
        }

        if (_shopView.IsActive)
        {
            _shopView.Scroll(scrollType);
        }
        else
        {
            _shopView.Transform.SetParent(parent, keepWorldPlace: false);
            _shopView.Transform.LocalScale = Vector3.One;
            _shopView.Show(scrollType, isPopup, OnHideShop);
        }

        // It shares its section with other packs.
        if (scrollType == EShopScrollType.VIP) PageByPackage(EProductName.MonthlyVipPack);
        return true;
    }

    // What events sell comes and goes while the game runs.
    private void RefreshShopView()
    {
        if (!IsReady(out var packages, out _) || _shopView is { IsActive: true }) return;
        List<BaseIapPackage> missing = [.. packages.IapPackages.Where(IsEventMissing)];
        if (!_shopView.IsGone() && missing.SequenceEqual(_missingInShop)) return;
        ObjectUtil.SafeDestroy(_shopView);
        _missingInShop = missing;
        _shopView = CreateShopView(packages);
    }

    private ShopView? CreateShopView(ShopPackages packages)
    {
        var view = ObjectUtil.OpenView<ShopView>(VIEW_SHOP_PATH);
        view?.Init(new ShopViewContext
        {
            GetIapPackages = GetPackagesOnSale,
            Iap = new PackViewContext(
                OnCreateIapView, OnClickPurchaseIap_Shop, Piggybank: new PiggybankEntry(FindPiggybank, OpenPiggybank)),
            GetIgpPackages = packages.GetIgpPackages,
            OnClickPurchaseIgp = OnClickPurchaseIgp_BoostItem,
            BoostItemBuffDatas = _itemBuffDatas,
            HasBoosts = static () => BoostItemManager.IsBoostItemEnabled,
            AreBoostsOpen = static () => BoostItemManager.IsEnableShopItem,
            IsVip = CheckVIP,
            GetDailyGem = GetDailyGem,
            TakeDailyGem = TakeDailyGem,
        });
        return view;
    }

    private MiniShopView? CreateMiniShopView()
    {
        if (!IsReady(out _, out _)) return null;
        var view = ObjectUtil.OpenView<MiniShopView>(MINISHOP_VIEW_PATH);
        view?.Init(
            OnCloseMiniShop, GetPackagesOnSale(EShopCategory.NoAds), GetPackagesOnSale(EShopCategory.EventNoAds),
            new PackViewContext(OnCreateIapView, OnClickPurchaseIap_MiniShop));
        return view;
    }

    private void OpenPiggybank()
    {
        // Over the home tab the shop only has to go.
        _shopView?.Hide();
        if (LobbyManager.Instance.FocusButtonType != ELobbyButtonType.Home) LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        PiggybankEventManager.Instance.ShowView();
    }

    private void OnHideShop()
    {
        if (!_bannerAdaptView.IsGone()) _bannerAdaptView.SceneObject.SetActive(false);
        AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.Shop);
        AnalyticsHelper.Shop.SetVipShopSource(AnalyticsHelper.EVipShopSource.Shop);
        Call(ref _onCloseShop);
    }

    private void OnCloseMiniShop() => Call(ref _onCloseMiniShop);

    // Whoever is called may open the shop again.
    private static void Call(ref Action? waiting)
    {
        var called = waiting;
        waiting = null;
        called?.Invoke();
    }
}
