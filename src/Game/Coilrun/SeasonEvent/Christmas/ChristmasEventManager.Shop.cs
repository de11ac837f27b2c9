/*
 * Sells goods for the event's currency and opens the lobby button, the shop and the pass view,
 * each kept in a field so that an open one isn't opened twice. The button leads to ShowShopView;
 * the shop hands its clicks back to TryPurchaseItem, OnClickRV and ShowPassView. Button and shop
 * need _activeTimer, and without it neither is made. Purchases go through the limit, the price,
 * the reward and the booking, in this order, and all work on the same PurchaseCounts and Currency.
 */
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.Lobby;
using Coilrun.Shop;
using Coilrun.SkinShop;
using Coilrun.Util;
using Engine;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>The market stall, its pass, and the button that leads there.</summary>
public sealed partial class ChristmasEventManager
{
    private const string PATH_CHRISTMAS_SHOP_VIEW = "SeasonEvent/Christmas/ChristmasShopView";
    private const string PATH_CHRISTMAS_PASS_VIEW = "SeasonEvent/Christmas/ChristmasPassView";
    private const string PATH_CHRISTMAS_SHOP_BUTTON = "SeasonEvent/Christmas/ChristmasShopButton";

    private ChristmasShopView? _shopView;
    private ChristmasPassView? _passView;
    private ChristmasShopButton? _shopButton;

    /// <summary>
    /// Stricter than TryGetShopButton, which asks for a timer but not for IsLive.
    /// </summary>
    IOpenButton? ILobbyOffer.TryGetButton(Transform parent, Func<bool> isEnterDone) =>
        IsLive ? TryGetShopButton(parent)?.Body : null;

    /// <summary>The lobby's button, made when first asked for.</summary>
    public ChristmasShopButton? TryGetShopButton(Transform buttonParent)
    {
        // A button that still exists is returned as it is, even for another parent.
        if (!_shopButton.IsGone() || _activeTimer is null) return _shopButton;
        _shopButton = ObjectUtil.OpenView<ChristmasShopButton>(PATH_CHRISTMAS_SHOP_BUTTON, buttonParent);
        // The guide flag is read once, now. The check for purchasable items is a function, so the
        // button can ask again later, and it says no once the shop was closed.
        _shopButton?.Init(
            _activeTimer, !_state.IsGuideDone, () => !_isConfirmed && IsAnyPurchasableItem(), ShowShopView, HideShopButton);
        return _shopButton;
    }

    public void HideShopButton()
    {
        // Without its place the other buttons close the gap.
        _shopButton?.Transform.Parent?.SceneObject.SetActive(false);
        // Comes after the parent was reached through the button. Clearing the field lets
        // TryGetShopButton make a new one.
        ObjectUtil.SafeDestroy(_shopButton);
        _shopButton = null;
    }

    public void ShowShopView()
    {
        if (!_shopView.IsGone() || _activeTimer is null) return;
        _shopView = ObjectUtil.OpenView<ChristmasShopView>(PATH_CHRISTMAS_SHOP_VIEW);
        if (_shopView is null) return;
        // Runs before the counts are handed to the view, so that it starts with the refreshed
        // ones.
        RefreshSkinPurchaseCount();
        _shopView.Init(new ChristmasShopViewContext(
            TryPurchaseItem,
            HideShopView,
            OnClickRV,
            () => ShowPassView(null),
            _state.PurchaseCounts,
            Currency,
            _activeTimer,
            (int)Config(ChristmasEventConfig.RV_CURRENCY_AMOUNT)));
        _shopView.RefreshPanel(_state.PurchaseCounts, Currency);
        _shopView.RefreshPassButton(IsPurchasedPass, IsLive);
        // Opening the shop is enough to end the guide; it is saved at once, so the next button is
        // made without it.
        _state.IsGuideDone = true;
        Save();
    }

    /// <param name="onHideSuccessPurchaseCallback">Called when the view closes after the pass was bought in it.</param>
    public void ShowPassView(Action? onHideSuccessPurchaseCallback)
    {
        if (!_passView.IsGone()) return;
        _passView = ObjectUtil.OpenView<ChristmasPassView>(PATH_CHRISTMAS_PASS_VIEW);
        if (_passView is null) return;
        // Remembered at opening, because Hide must tell a pass bought in this view from one owned
        // before. Only the first leads to the callback.
        bool wasOwned = IsPurchasedPass;
        _passView.Init(new ChristmasPassContext(
            PassPrice,
            (int)Config(ChristmasEventConfig.PASS_CURRENCY_COUNT),
            PassEffect_CollectMult,
            PassEffect_ItemRate,
            Hide,
            TryPurchasePass));
        _passView.RefreshButton(wasOwned, IsLive);

        void Hide()
        {
            TemporaryViewHelper.FadeAway(_passView);
            _passView = null;
            if (!wasOwned && IsPurchasedPass) onHideSuccessPurchaseCallback?.Invoke();
        }
    }

    private void HideShopView()
    {
        TemporaryViewHelper.FadeAway(_shopView);
        _shopView = null;
        // Quiets the button's check for purchasable items.
        _isConfirmed = true;
    }

    /// <summary>
    /// Each refusal returns before anything is given or booked.
    /// </summary>
    private void TryPurchaseItem(ChristmasShopData shopData, Vector2 spreadPos)
    {
        int count = _state.PurchaseCounts.GetValueOrDefault(shopData.id);
        // An item never bought counts 0, so a limit of 3 allows counts 0, 1 and 2. Checked before
        // the price, so an owned skin isn't called too expensive. Other sold-out goods are refused
        // without a word.
        if (count >= shopData.limitcount)
        {
            if (shopData.RewardType == EChristmasRewardType.Skin) TemporaryViewHelper.ShowToast(LocaleKey.CHRISTMAS_ALREADY_HAS_SKIN);
            return;
        }

        // Having exactly the price is enough and leaves 0.
        if (Currency < shopData.cost)
        {
            TemporaryViewHelper.ShowToast(LocaleKey.CHRISTMAS_NOT_ENOUGH_CURRENCY);
            return;
        }

        GetReward(shopData, new Vector3(spreadPos, 0));
        _state.PurchaseCounts[shopData.id] = count + 1;
        Currency -= shopData.cost;
        // Sent last, as it reports the state after the purchase: from 100 with a cost of 30 it
        // tells 70. The sum covers all items, count + 1 only this one.
        AnalyticsHelper.SendCustomEvent_ChristmasEvent_Reward(new ChristmasExchange(
            shopData.id, _state.PurchaseCounts.Values.Sum(), Currency, shopData.reward_type, shopData.cost, count + 1));
    }

    private static void GetReward(ChristmasShopData shopData, Vector3 spreadPos)
    {
        var source = new SourceInfo(ECurrencySource.ChristmasEvent);
        // The number's meaning depends on the type: for Gold and Gem it is the amount, for Skin it
        // tells which one.
        var (type, identifier) = ChristmasEventUtil.Unpack(shopData);
        // A type without a case gives nothing, so a new one must be added here.
        switch (type)
        {
            case EChristmasRewardType.Gold:
                Payout.GiveCoins(identifier, source, spreadPos);
                break;
            case EChristmasRewardType.Gem:
                Payout.GiveGems(identifier, source, spreadPos);
                break;
            case EChristmasRewardType.Skin:
                SkinShopManager.Instance.ShowSkinRewardView_Immediate(identifier, source, null);
                break;
            case EChristmasRewardType.Box:
                GlobalRewardManager.Instance.ShowBoxOpenView(ERewardBoxType.Mega, identifier, source);
                break;
        }
    }

    private void OnClickRV(Vector2 spreadPos) => VideoOffer.Watch(ERewardedPlacement.ChristmasCurrency, isEarned =>
    {
        if (!isEarned) return;
        // Set before Currency rises, so that the starting point is in place when the gain shows.
        ChristmasBaubleHUD.SetSpreadPoint(new Vector3(spreadPos, 0));
        Currency += (int)Config(ChristmasEventConfig.RV_CURRENCY_AMOUNT);
    });

    /// <param name="callback">Called when the player owns the pass.</param>
    private void TryPurchasePass(Action callback)
    {
        // Without a package there is nothing to buy, and callback isn't called.
        if (_passPackage is null)
        {
            TemporaryViewHelper.ShowToast(LocaleKey.PURCHASE_FAIL);
            return;
        }

        Printer.Log("TryPurchasePass", "패스 구매 시도");
        ShopManager.Instance.PurchaseIap(null, _passPackage, () =>
        {
            // The purchase may end after either view was closed, so each is checked first.
            // IsPurchasedPass is read only now, to show the new state.
            if (!_passView.IsGone()) _passView.RefreshButton(IsPurchasedPass, IsLive);
            if (!_shopView.IsGone()) _shopView.RefreshPassButton(IsPurchasedPass, IsLive);
            callback();
        });
    }
}
