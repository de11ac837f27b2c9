using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>What stands around the piggies of a full bank: until when they can be smashed, and what for.</summary>
public sealed class SmashOffer : SmashOffer_Base
{
    private PiggybankModel? _model;
    private Tween? _opening;

    public Countdown Countdown { get; init; } = null!;

    /// <param name="model">What it shows and calls.</param>
    public void Refresh(PiggybankModel model)
    {
        _model = model;
        TMP_RV_RewardType.Locale = model.GetRewardGradeText();
        TMP_IAP_Price.Value = model.GetIAPPrice();
        TMP_Infomation.Locale = model.IsLastOffer ? LocaleKey.PIGGY_BANK_FINAL_DESC : LocaleKey.PIGGY_BANK_BUY_DESC;
        GO_LastOffer.SetActive(model.IsLastOffer);
        GO_Timer.SetActive(!model.IsLastOffer);
        Countdown.Begin(model.GetLeftPurchaseTime);
        SetUsable(true);
    }

    /// <summary>Offers the next piggy, or nothing while one is smashed.</summary>
    public void SetUsable(bool isUsable)
    {
        bool isSold = _model?.PurchaseType == EPiggybankPurchaseType.IAP;
        BTN_PurchaseByIAP.SceneObject.SetActive(isUsable && isSold);
        BTN_PurchaseByRV.SceneObject.SetActive(isUsable && !isSold);
        GO_Infomation.SetActive(isUsable);
    }

    /// <summary>Lets everything appear, one after the other.</summary>
    /// <param name="piggies">How the shelf and the piggies do.</param>
    /// <param name="stand">Called when they stand there.</param>
    /// <param name="done">Called at the end.</param>
    public void Open(Tween piggies, Action stand, Action done)
    {
        Transform[] head = [TF_Title, GO_Timer.Transform, GO_LastOffer.Transform];
        Transform[] rest = [GO_Infomation.Transform, BTN_PurchaseByRV.Transform, BTN_PurchaseByIAP.Transform];
        PiggyMotion.Fold([.. head, .. rest]);
        IMG_Sky.Color = Color.Clear;
        _opening?.Stop();
        var opening = new Sequence();
        foreach (var part in head.Where(static part => part.SceneObject.ActiveSelf)) opening.Append(PiggyMotion.Pop(part));
        _opening = opening.Append(piggies).Call(() =>
        {
            PiggyMotion.Light(IMG_Sky);
            foreach (var part in rest) PiggyMotion.Pop(part);
            stand();
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Mission_Reward_Lock_Open);
        }).OnDone(done);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _model?.OnClickPurchase();
    }
}
