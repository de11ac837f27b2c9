using Coilrun.Shop.UI;
using Engine;
using Ostrel.BuildTools;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Util;

namespace Coilrun.Shop;

/// <summary>Sells the VIP pack: when the player asks for it, and once a run when he doesn't.</summary>
/// <param name="vipPackage">None when the shop has no such pack: then nothing is offered.</param>
/// <param name="isVip">Whether he has it.</param>
/// <param name="onClickPurchase">Buys it for the view that shows its state, and calls back when he has it.</param>
public sealed class VipOfferController(
    BaseIapPackage? vipPackage, Func<bool> isVip, Action<IShopPackView?, BaseIapPackage, Action?> onClickPurchase)
{
    private const string LOGIN_COUNT_DATA = "lo_co_da";
    private const string SKIN_INFO_GROUP_VIEW_PATH = "Shop/GroupView/SkinInfoGroupView";
    internal const string VIP_PACK_OFFER_UNEXPECTED_VIEW_PATH = "Shop/VIPPackOfferUnexpectedView";
    private const string VIP_PACK_OFFER_VIEW_PATH = "Shop/VIPPackOfferView";

    private readonly int _loginCount = CountLogin();
    private int _playCount;
    private bool _isAlreadyShowUnexpectedView;
    private VIPPackOfferView? _offerView;
    private VIPPackOfferUnexpectedView? _unexpectedView;

    /// <summary>Offers it on the second visit home, but not on the player's first day with the game.</summary>
    /// <param name="onDone">Called when the offer is closed, or at once when none is due.</param>
    public void ShowUnexpectedView(Action onDone)
    {
        if (vipPackage is null || isVip() || _isAlreadyShowUnexpectedView || ++_playCount <= 1 || _loginCount <= 1)
        {
            onDone();
            return;
        }

        _unexpectedView = ObjectUtil.OpenView<VIPPackOfferUnexpectedView>(VIP_PACK_OFFER_UNEXPECTED_VIEW_PATH, missing: onDone);
        if (_unexpectedView is null) return;
        _isAlreadyShowUnexpectedView = true;
        _unexpectedView.Show(
            vipPackage,
            () =>
            {
                AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.Popup);
                AnalyticsHelper.Shop.SetVipShopSource(AnalyticsHelper.EVipShopSource.Popup);
                ShowPurchaseView(null, onDone);
                // The same page takes the offer's place unseen, and the press on its price counts there.
                ObjectUtil.SafeDestroy(Forget(ref _unexpectedView));
                _offerView?.BuyAtOnce();
            },
            () =>
            {
                HideUnexpectedView();
                onDone();
            },
            ShowSkinInfo);
    }

    /// <param name="vipPackView">The view in the shop that was pressed, if it was one.</param>
    /// <param name="doneCallback">Called when the view closes; at once when it can't open or is open already.</param>
    public void ShowPurchaseView(IShopPackView? vipPackView, Action? doneCallback)
    {
        if (vipPackage is null || !_offerView.IsGone())
        {
            doneCallback?.Invoke();
            return;
        }

        _offerView = ObjectUtil.OpenView<VIPPackOfferView>(VIP_PACK_OFFER_VIEW_PATH, missing: doneCallback);
        if (_offerView is null) return;
        _offerView.Show(vipPackage, new VipOfferContext
        {
            OnClickPurchase = () => onClickPurchase(vipPackView, vipPackage, () =>
            {
                Close();
                AnalyticsHelper.Shop.SendCustomEvent_Purchase_VIP();
            }),
            OnClose = Close,
            OpenTerms = LinkTo(BuildSetting.TERMS_URL),
            OpenPrivacy = LinkTo(BuildSetting.PRIVACY_URL),
            OpenSkinInfo = ShowSkinInfo,
        });
        AnalyticsHelper.Shop.SendCustomEvent_PrePurchase_VIP();

        void Close()
        {
            HidePurchaseView();
            doneCallback?.Invoke();
        }
    }

    public void HideUnexpectedView() => Forget(ref _unexpectedView)?.Hide();

    public void HidePurchaseView() => Forget(ref _offerView)?.Hide();

    private static Action? LinkTo(string address) => address.Length > 0 ? () => Host.Current.Device.OpenLink(address) : null;

    private static T? Forget<T>(ref T? view)
        where T : Component
    {
        var forgotten = view;
        view = null;
        return forgotten.IsGone() ? null : forgotten;
    }

    private static int CountLogin()
    {
        var kept = Host.Current.Preferences;
        int count = kept.GetInt(LOGIN_COUNT_DATA) + 1;
        kept.Set(LOGIN_COUNT_DATA, count);
        kept.Flush();
        return count;
    }

    private void ShowSkinInfo()
    {
        if (vipPackage is not null)
            ObjectUtil.OpenView<SkinInfoGroupView>(SKIN_INFO_GROUP_VIEW_PATH)?.ShowPackageInfo(vipPackage);
    }
}
