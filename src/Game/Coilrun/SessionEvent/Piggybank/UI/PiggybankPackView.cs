/*
 * Shows the state of the piggy bank as an entry in the shop, and opens the bank when its button is
 * pressed. Init stores the package and the context once and calls OnShow, which asks the context
 * for the current model and draws it through RefreshLayout.
 */
using Coilrun.CurrencyHUD;
using Coilrun.Shop;
using Coilrun.Shop.UI;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>Leads from the shop to a piggy bank that is bought. It isn't sold here, and hides while there is none.</summary>
public sealed class PiggybankPackView : PiggybankPackView_Base, IShopPackView
{
    private PackViewContext? _context;

    public Countdown Countdown { get; init; } = null!;

    public BaseIapPackage Package { get; private set; } = null!;

    /// <summary>
    /// Needs Init first, as Package is null until then.
    /// </summary>
    public ActiveTimer? ActiveChecker => Package.ActiveChecker;

    public void Init(BaseIapPackage package, PackViewContext context)
    {
        // Later calls are ignored: the first package and context stay, and the layout isn't drawn
        // again.
        if (_context is not null) return;
        (Package, _context) = (package, context);
        OnShow();
    }

    public void OnShow()
    {
        var model = _context?.Piggybank?.GetModel();
        // The pattern also fails on null, so a missing context, bank or model hides the entry just
        // as another purchase type does.
        SceneObject.SetActive(model is { PurchaseType: EPiggybankPurchaseType.IAP });
        if (model is not null) RefreshLayout(model);
    }

    // It is sold by its own screen.
    public void WhenPurchaseSucceded()
    {
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _context?.Piggybank?.Open();
    }

    private void RefreshLayout(PiggybankModel model)
    {
        bool isFull = model.ProgressState == PiggybankModel.EStateType.PurchaseTime;
        GO_Timer.SetActive(isFull);
        IMG_Halo.SceneObject.SetActive(isFull);
        TMP_Description_1.Locale = isFull ? LocaleKey.PIGGY_BANK_SHOP_PUR_DESC_1 : LocaleKey.PIGGY_BANK_SHOP_COLL_DESC_1;
        TMP_Description_2.Locale = isFull ? LocaleKey.PIGGY_BANK_SHOP_PUR_DESC_2 : LocaleKey.PIGGY_BANK_SHOP_COLL_DESC_2;
        TMP_ShowView.Locale = isFull ? LocaleKey.PIGGY_BANK_SHOP_BTN_BREAK : LocaleKey.PIGGY_BANK_SHOP_BTN_CHECK;
        // Takes the method itself, not its result, so the countdown can ask for the time left
        // again. It begins only for a full bank, as the timer is hidden otherwise.
        if (isFull) Countdown.Begin(model.GetLeftPurchaseTime);
        SLD_AccumulateBar.Max = model.CurrTargetCoin;
        SLD_AccumulateBar.Value = model.CurrAccumulateCoin;
        TMP_AccumulatePercent.Value = $"{model.GetCurrAccumulatePercent()}%";
        TMP_TargetCoin.Value = CurrencyHUDManager.GetCurrencyUnit(model.CurrTargetCoin);
    }
}
