using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;
using Ostrel.WebIndexing;

namespace Coilrun.WebIndexing;

/// <summary>
/// Asks the player whether others may look at the web through his device, for a few coins. It sleeps on purpose: no device is
/// supported, so nobody sees or is paid any of this, and whoever waits for an answer goes on at once.
/// </summary>
public sealed class WebIndexingManager : SingletonBase<WebIndexingManager>
{
    public const string KEY_SHOP_CLOSE_RESET_DATE = "k_s_c_r_d";
    public const string KEY_SHOP_CLOSE_POPUP_COUNT = "k_s_c_p_c";

    private const int SHOP_CLOSE_POPUP_COUNT_MAX = 1;
    private const string PATH_REWARD_VIEW = "WebIndexing/WebIndexing_Reward_View";
    private const string PATH_NONE_REWARD_VIEW = "WebIndexing/WebIndexing_NoneReward_View";
    private const string PATH_PUBLIC_WEB_DATA_VIEW = "WebIndexing/PublicWebData_View";

    private static readonly LogClassPrinter Printer = new("WebIndexingManager", "#7ac7a5");

    private Transform? _viewParent;
    private Action<bool>? _buttonActive;
    private int _rewardCoinCount;
    private WebIndexing_Reward_View? _rewardView;
    private WebIndexing_NoneReward_View? _nonRewardView;
    private PublicWebData_View? _publicWebDataView;

    public static bool IsWebIndexingOptIn => WebIndexingHelper.DeviceStatusEnum == WebIndexingHelper.EDeviceStatus.Agreed;

    public void Init()
    {
        var views = new SceneObject("WebIndexing");
        views.KeepAcrossScenes();
        _viewParent = views.Transform;
        _rewardCoinCount = RemoteConfig.BD_REWARD_VALUE.RemoteConfigAsInt();
        ResetShopClosePopupCountData();
    }

    /// <summary>Takes over the lobby's button.</summary>
    /// <param name="setActive">Shows or hides it.</param>
    public void SetButtonAction(Action<bool> setActive) => _buttonActive = setActive;

    public void RefreshButton() => _buttonActive?.Invoke(WebIndexingHelper.IsSupportedDevice);

    /// <param name="isOpenFromShop">It comes by itself to whoever leaves the shop, once a day.</param>
    /// <param name="callback">Called once, when the question has gone or can't be put.</param>
    public void Show(bool isOpenFromShop, Action? callback)
    {
        if (!WebIndexingHelper.IsSupportedDevice || (isOpenFromShop && !TryShopClosePopup())) callback?.Invoke();
        else if (UserDataManager.Setting.BrightBonusEarn) ShowNonRewardView(callback);
        else ShowRewardView(callback);
    }

    /// <summary>Asks whoever wants to take part, and reports how it stands then.</summary>
    public void ShowAgreeView(Action? done) => Show(isOpenFromShop: false, () => Report(done));

    /// <summary>Ends it for whoever takes part, and reports how it stands then.</summary>
    public void CancelAgree(Action? done) => TryDisagree(() => Report(done));

    public void TryAgree(Action? onDone) => WebIndexingHelper.TryInit(_ => WebIndexingHelper.TryOptIn(_ => onDone?.Invoke()));

    public void TryDisagree(Action? onDone) => WebIndexingHelper.TryInit(_ => WebIndexingHelper.TryOptOut(_ => onDone?.Invoke()));

    private static void Report(Action? done)
    {
        done?.Invoke();
        AnalyticsHelper.Setting.SendEvent_WebindexingToggleStatus(IsWebIndexingOptIn);
    }

    private static bool TryShopClosePopup()
    {
        ResetShopClosePopupCountData();
        int count = Host.Current.Preferences.GetInt(KEY_SHOP_CLOSE_POPUP_COUNT);
        if (count >= SHOP_CLOSE_POPUP_COUNT_MAX)
        {
            Printer.Log("TryShopClosePopup", "상점닫기 팝업노출 최대 횟 수 도달");
            return false;
        }

        Host.Current.Preferences.Set(KEY_SHOP_CLOSE_POPUP_COUNT, count + 1);
        return true;
    }

    private static void ResetShopClosePopupCountData()
    {
        var kept = Host.Current.Preferences;
        if (!ShopClosePopupRules.IsResetDue(kept.GetText(KEY_SHOP_CLOSE_RESET_DATE).ToDateTime(), User.LocalNow)) return;
        kept.Set(KEY_SHOP_CLOSE_POPUP_COUNT, 0);
        kept.Set(KEY_SHOP_CLOSE_RESET_DATE, User.LocalNow.DateTimeToString());
        Printer.Log("ResetShopClosePopupCountData", "상점 닫기 팝업 카운트 데이터 초기화 완료");
    }

    private static void Ask(ConsentView? view, Action? callback)
    {
        if (view is null)
        {
            callback?.Invoke();
            return;
        }

        view.Show(callback);
        WebIndexingHelper.NotifyConsentShown();
    }

    private void ShowRewardView(Action? callback)
    {
        if (_rewardView.IsGone())
        {
            var view = _rewardView = ObjectUtil.OpenView<WebIndexing_Reward_View>(PATH_REWARD_VIEW, _viewParent);
            view?.Init(AgreeForReward, () => TryDisagree(view.Hide), ShowPublicWebDataView, _rewardCoinCount);

            void AgreeForReward()
            {
                ProcessReward(view.AgreeButtonPos);
                TryAgree(view.Hide);
            }
        }

        Ask(_rewardView, callback);
    }

    private void ShowNonRewardView(Action? callback)
    {
        if (_nonRewardView.IsGone())
        {
            var view = _nonRewardView = ObjectUtil.OpenView<WebIndexing_NoneReward_View>(PATH_NONE_REWARD_VIEW, _viewParent);
            view?.Init(() => TryAgree(view.Hide), () => TryDisagree(view.Hide), ShowPublicWebDataView);
        }

        Ask(_nonRewardView, callback);
    }

    private void ShowPublicWebDataView()
    {
        if (_publicWebDataView.IsGone())
            _publicWebDataView = ObjectUtil.OpenView<PublicWebData_View>(PATH_PUBLIC_WEB_DATA_VIEW, _viewParent);
        _publicWebDataView?.Show();
    }

    // Once in a lifetime, however often he changes his mind.
    private void ProcessReward(Vector3 buttonPosition)
    {
        if (UserDataManager.Setting.BrightBonusEarn) return;
        UserDataManager.Setting.SetBrightBonusEarn(true);
        Payout.GiveCoins(_rewardCoinCount, new SourceInfo(ECurrencySource.WebIndexing), buttonPosition);
    }
}
