using Coilrun.Shop.UI;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop;

/// <summary>What leads players to the shop.</summary>
public sealed partial class ShopManager
{
    private const string CURRENCY_OFFER_VIEW_PATH = "Shop/CurrencyOfferView";
    private const string IS_NOTICE_VIEW_PATH = "Shop/ISNoticeView";
    private const string KEY_SHOW_NOTICE = "of_k_s_n";

    /// <summary>Tells the player what he lacks for a price, and offers him the shop.</summary>
    /// <param name="currencyType">Coins or gems.</param>
    /// <param name="neededAmount">How many he lacks.</param>
    /// <param name="done">Called when he has left the shop, or doesn't go there; at once when the offer can't open.</param>
    public void ShowCurrencyOfferView(ECurrencyType currencyType, long neededAmount, Action? done)
    {
        var view = ObjectUtil.OpenView<CurrencyOfferView>(CURRENCY_OFFER_VIEW_PATH, missing: done);
        if (view is null) return;
        var section = currencyType switch
        {
            ECurrencyType.Coin => EShopScrollType.Coin,
            ECurrencyType.Gem => EShopScrollType.Gem,
            _ => EShopScrollType.Unknown,
        };
        view.Init(
            currencyType, neededAmount,
            () =>
            {
                ShowStandaloneShop(section, done);
                ObjectUtil.SafeDestroy(view);
            },
            done);
        Printer.Log("ShowCurrencyOfferView", "재화 구매 오퍼 팝업을 띄웁니다.");
    }

    /// <summary>Tells once that ads will come, before the first one that nobody asked for.</summary>
    /// <param name="onClickNothanks">He plays on, or isn't told.</param>
    /// <param name="onClickShop">He wants to buy their end.</param>
    public void TryShowIsNoticeView(Action onClickNothanks, Action onClickShop)
    {
        if (!IsNoticeDue())
        {
            onClickNothanks();
            return;
        }

        var view = ObjectUtil.OpenView<ISNoticeView>(IS_NOTICE_VIEW_PATH, missing: onClickNothanks);
        if (view is null) return;
        view.Init(onClickNothanks, onClickShop);
        Host.Current.Preferences.Set(KEY_SHOW_NOTICE, 1);
        Host.Current.Preferences.Flush();
        Printer.Log("TryShowIsNoticeView", "인터스티셜 첫 요청으로 예고 팝업을 띄웁니다.");
    }

    /// <summary>Offers the membership to whoever comes home.</summary>
    /// <param name="onDone">Called when the offer is closed, or at once when none is due.</param>
    public void ShowVipUnexpectedView(Action onDone)
    {
        AnalyticsHelper.Shop.ClearPurchasedProducts();
        if (_vipOfferController is null) onDone();
        else _vipOfferController.ShowUnexpectedView(onDone);
    }

    private static bool IsNoticeDue()
    {
        if (User.NoAds) return false;
        if (RemoteConfig.IS_NOTICE_ON.RemoteConfigAsInt() == 0) return Refuse("비활성화 되어있습니다.");
        int due = RemoteConfig.IS_NOTICE_ATTEMPT.RemoteConfigAsInt();
        int attempts = UserDataManager.Stage.TotalAttempt;
        if (attempts < due) return Refuse($"출력 시점 트라이 :{due}와 현재 트라이 : {attempts}가 다릅니다.");
        return Host.Current.Preferences.GetInt(KEY_SHOW_NOTICE) != 1 || Refuse("이미 시청했습니다.");

        static bool Refuse(string reason)
        {
            Printer.Log("TryShowIsNoticeView", reason);
            return false;
        }
    }
}
