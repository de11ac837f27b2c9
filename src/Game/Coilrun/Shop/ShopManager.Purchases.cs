/*
 * Takes a pack from the press on its price to the granted goods, and sells boosts for gems. A
 * press goes through OnClickPurchase, which sends event passes and the membership to views of
 * their own and other packs to PurchaseIap. That method and PurchasePiggybank ask the store
 * through AskStore, which answers at most once per request. A bought pack ends in ApplyIapPackage,
 * where it is granted, confirmed and reported; deliveries from an earlier run enter there
 * directly. The ledger must exist by then, so Init comes first.
 */
using System.Collections;
using Coilrun.GlobalReward;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.Shop.UI;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;
using Ostrel.Util.STM;
using Services.Store;

namespace Coilrun.Shop;

/// <summary>From the press on a price to the pack.</summary>
public sealed partial class ShopManager
{
    private const float StorePatience = 10; // seconds

    /// <summary>The player waits for what the store says.</summary>
    public bool IsPurchasing { get; private set; }

    /// <summary>Sells what is in the piggy bank. Its coins fly out of it and not out of the shop.</summary>
    /// <param name="answer">Told whether it was bought.</param>
    public void PurchasePiggybank(Action<bool> answer)
    {
        if (GetIapPackage(EProductName.piggybank) is not { } package)
        {
            TemporaryViewHelper.ShowToast(LocaleKey.PURCHASE_FAIL);
            answer(false);
            return;
        }

        AskStore(package, said =>
        {
            if (said is { Outcome: EStoreOutcome.Bought, Purchase: { } purchase }) ApplyIapPackage(null, package, purchase);
            else TemporaryViewHelper.ShowToast(LocaleKey.PURCHASE_FAIL);
            answer(said.Outcome == EStoreOutcome.Bought);
        });
    }

    private void OnCreateIapView(BaseIapPackage package, Action<EPurchaseStatus> setStatus)
    {
        // Whoever is rid of the ads by another pack has all that this one holds.
        bool hasItsContents = package.NameEnum == EProductName.SimpleOffer && CheckNoAds();
        // Ownership is checked before the price, so a pack the player has shows as purchased even
        // when no local price is known.
        if (hasItsContents || package.IsPurchased()) setStatus(EPurchaseStatus.Purchased);
        else setStatus(package.TryGetLocalPrice(out _) ? EPurchaseStatus.Ready : EPurchaseStatus.Loading);
    }

    private void OnClickPurchaseIap_Shop(IShopPackView view, BaseIapPackage package) => OnClickPurchase(view, package, null);

    /// <summary>
    /// The small shop closes once the pack is bought or a lasting one proves to be owned. After a
    /// refusal it stays open for another try.
    /// </summary>
    private void OnClickPurchaseIap_MiniShop(IShopPackView view, BaseIapPackage package) =>
        OnClickPurchase(view, package, () => _miniShopView?.Hide());

    /// <summary>
    /// Only the default case passes onBought on. The views for passes and the membership get the
    /// pack view alone.
    /// </summary>
    private void OnClickPurchase(IShopPackView packView, BaseIapPackage package, Action? onBought)
    {
        switch (package.NameEnum)
        {
            case EProductName.Unknown:
                Host.Current.Log.Error("현재 구입하려는 상품의 이름이 UnKnown 입니다. 현재 상품 뷰의 ShopIAPData가 제대로 설정되었는 지 확인해봅시다");
                break;
            case EProductName.eventpass_xmas23 or EProductName.eventpass_xmas24:
                ChristmasEventManager.Instance.ShowPassView(packView.WhenPurchaseSucceded);
                break;
            case EProductName.MonthlyVipPack:
                _vipOfferController?.ShowPurchaseView(packView, null);
                break;
            default:
                PurchaseIap(packView, package, onBought);
                break;
        }
    }

    /// <param name="packView">Where it was pressed; none when that shows no state.</param>
    /// <param name="package">What the player wants.</param>
    /// <param name="onBought">Called when he has it.</param>
    internal void PurchaseIap(IShopPackView? packView, BaseIapPackage package, Action? onBought)
    {
        Printer.Log("PurchaseIap", $"Try purchase product : {package.CategoryEnum} / {package.NameEnum}");
        if (package.IsPurchased())
        {
            OnOwned();
            return;
        }

        AskStore(package, answer =>
        {
            if (answer is { Outcome: EStoreOutcome.Bought, Purchase: { } purchase }) OnPaid(purchase);
            else if (answer.Outcome == EStoreOutcome.Owned) OnOwned();
            else TemporaryViewHelper.ShowToast(LocaleKey.PURCHASE_FAIL);
        });

        void OnPaid(StorePurchase purchase)
        {
            ApplyIapPackage(packView, package, purchase);
            onBought?.Invoke();
        }

        // Reached before the store is asked, when the game's own record has the pack, or after the
        // store answers Owned.
        void OnOwned()
        {
            TemporaryViewHelper.ShowToast(LocaleKey.TOAST_ALREADY_PURCHASE);
            if (!package.IsLasting) return;
            // The store knows of a purchase that the game's record lacks. There is no
            // StorePurchase to apply, so only the lasting part is granted, with nothing to confirm
            // or report.
            if (!package.IsPurchased()) package.ApplyLasting();
            packView?.WhenPurchaseSucceded();
            onBought?.Invoke();
        }
    }

    // What the store says after that counts with the next start: it keeps what nobody confirmed.
    private void AskStore(BaseIapPackage package, Action<StoreAnswer> onAnswer)
    {
        var release = TemporaryViewHelper.HoldScreen();
        bool isAnswered = false;
        // Set before Buy, because the store may answer inside that call; set afterwards, it would
        // stay true for good.
        IsPurchasing = true;
        App.Services.Store.Buy(package.NameEnum.ToString(), Answer);
        // An answer that came at once needs no timer. Otherwise the timer runs to its end, even
        // when the store answers first.
        if (!isAnswered) App.Coroutine(Co_LosePatience());

        IEnumerator Co_LosePatience()
        {
            yield return CoroutineUtil.WaitForSeconds(StorePatience);
            Answer(new StoreAnswer(EStoreOutcome.Declined));
        }

        void Answer(StoreAnswer answer)
        {
            // The store and the timer both end here, and the first one wins. If the store answers
            // after 12 seconds, the player was told of the failure at 10, and the late purchase is
            // dropped unconfirmed.
            if (isAnswered) return;
            isAnswered = true;
            IsPurchasing = false;
            // The screen is freed before the caller hears the answer, as the caller may open a
            // reward view or a toast.
            release();
            onAnswer(answer);
        }
    }

    private void ApplyIapPackage(
        IShopPackView? packView, BaseIapPackage package, StorePurchase purchase, Action? onRewardsSeen = null)
    {
        // Taken before the grant: the first purchase may hold twice as much.
        var rewards = package.RewardInstList_All;
        // With ignoreReward the view only shows the goods, since ApplyPackage grants them below.
        // It also takes over the call to onRewardsSeen.
        if (rewards.Count > 0) GlobalRewardManager.Instance.ShowRewardView(rewards, package.Source, onRewardsSeen, ignoreReward: true);
        var (hasCoins, hasGems) = _ledger!.Begin(purchase.Id);
        package.ApplyPackage(hasCoins, hasGems);
        if (package.NameEnum == EProductName.piggybank) PiggybankEventManager.Instance.OnPurchased(purchase.Id);
        // Confirmed only after the grant. Should the game end in between, the store still holds
        // the purchase and delivers it at the next start; the other way round, a paid pack could
        // be lost.
        App.Services.Store.Confirm(purchase);
        ReportRevenue(package, purchase);
        packView?.WhenPurchaseSucceded();
        AnalyticsHelper.Shop.AddPurchasedProduct(package.NameEnum);
        AnalyticsHelper.Shop.SendEvent_Purchase(package);
        Printer.Log("ApplyIapPackage", "상품 구매 성공!!!");
        // Without rewards no view opened that could call back, and the queue of deliveries would
        // stop at this pack.
        if (rewards.Count == 0) onRewardsSeen?.Invoke();
    }

    private void OnClickPurchaseIgp_BoostItem(BaseIgpPackage package)
    {
        if (!UserDataManager.Wallet.CheckEnoughPrice(ECurrencyType.Gem, package.PriceGem))
        {
            SimpleToastMessage.Show(LocaleKey.NOT_ENOUGH_GEMS.Locale());
            _shopView?.Scroll(EShopScrollType.Gem);
            return;
        }

        var source = new SourceInfo(ECurrencySource.Shop, package.NameEnum.ToString());
        GlobalRewardManager.Instance.ShowRewardView(package.RewardInstList_All, source);
        // The wallet takes a change, not a price: a pack for 30 gems is booked as -30. The check
        // above keeps the balance from falling below zero.
        UserDataManager.Wallet.UpdateGem(-package.PriceGem, source);
        AnalyticsHelper.Shop.SendEvent_Purchase(package);
    }
}
