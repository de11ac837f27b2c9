/*
 * Sells the next piggy, for a video or through the store, and pays its coins out. A press sets
 * _isBuying, both ways end in OnAnswer, and a paid one runs Co_Claim: hammer, coins, then the next
 * piggy or the end of the round. Co_Claim pays what the model holds as owed, booked by Watch or
 * OnPurchased. While _isBuying is set, Co_WatchTime leaves the round alone.
 */
using System.Collections;
using Coilrun.CurrencyHUD;
using Coilrun.Shop;
using Coilrun.UserData;
using Coilrun.Util;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>From the press on a piggy to its coins.</summary>
public sealed partial class PiggybankEventManager
{
    private const float AfterLast = 0.5f; // seconds
    private const float BeforeNext = 1.5f;

    private bool _isBuying;

    /// <summary>
    /// The store was paid for a bank, now or in an earlier run. From here on its coins are owed, so the store may forget of it.
    /// </summary>
    public void OnPurchased(string purchaseId)
    {
        // Read first: without a hammer, OweOrdered also strikes the piggy out, and the second
        // would be reported as the third.
        int order = _model.CurrRewardOrder;
        if (_model.OweOrdered(purchaseId, isUnderHammer: _isBuying)) ReportBreak(order);
        if (!_isBuying && IsEnable()) Settle();
    }

    private static string GetPrice() =>
        ShopManager.Instance.GetIapPackage(EProductName.piggybank) is { } package && package.TryGetLocalPrice(out string price) ? price : "";

    private void OnClickPurchase()
    {
        if (_isBuying) return;
        _isBuying = true;
        if (_model.PurchaseType == EPiggybankPurchaseType.IAP) Buy();
        else Watch();
    }

    private void Watch()
    {
        var placement = _model.GetRVPlacement();
        VideoOffer.Watch(placement, isEarned =>
        {
            if (isEarned)
            {
                // Owed and saved before the hammer swings, so the coins outlast a game that ends
                // meanwhile.
                _model.Owe(placement.ToString());
                ReportBreak(_model.CurrRewardOrder);
            }

            OnAnswer(isEarned);
        });
    }

    private void Buy()
    {
        // Saves round and coins, so a payment that arrives after the round is over still has its
        // amount.
        _model.Order();
        AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.Popup);
        ShopManager.Instance.PurchasePiggybank(isBought =>
        {
            AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.Shop);
            OnAnswer(isBought);
        });
    }

    private void OnAnswer(bool isPaid)
    {
        // A paid press stays locked until Co_Claim ends; any other can be repeated at once.
        if (isPaid) App.Coroutine(Co_Claim());
        else _isBuying = false;
    }

    private IEnumerator Co_Claim()
    {
        var blocker = TemporaryViewHelper.CreateTouchBlocker();
        yield return CoroutineWaiter.Call(_viewController.StartBreakPiggy);
        CoinHUD.SetSpreadPoint(_viewController.GetSpreadPoint());
        // Pay before EndPayment, which clears the debt: after it OwedCoin is 0. No yield may come
        // between them, or the game could end with coins paid and still owed.
        UserDataManager.Wallet.UpdateCoin(_model.OwedCoin, _model.OwedSource);
        _model.EndPayment();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Coin_Absorb_Icon);
        if (_model.IsAllRewardClaimed())
        {
            yield return CoroutineUtil.WaitForSeconds(AfterLast);
            // What comes next would cover them.
            yield return CoroutineUtil.WaitWhile(static () => Payout.IsInFlight);
        }
        else
        {
            yield return CoroutineUtil.WaitForSeconds(BeforeNext);
            yield return CoroutineWaiter.Call(_viewController.MoveToNextReward);
        }

        // Should its time have ended meanwhile, the last offer comes next.
        if (_model.IsAllRewardClaimed()) Settle();
        TemporaryViewHelper.CloseTouchBlocker(blocker);
        _isBuying = false;
    }
}
