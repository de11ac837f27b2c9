using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.BuildTools;
using Ostrel.Statics;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>A bank that still fills: how far it is, and which piggies will be smashed.</summary>
public sealed class CollectingPanel : CollectingPanel_Base
{
    private const float PulseTime = 0.1f; // seconds
    private const float BeforeNext = 0.1f;
    private const float Pulsed = 1.15f;

    private PiggybankModel _model = null!; // by Show
    private Vector2[] _places = [];
    private Tween? _opening;

    public IReadOnlyList<Piggy> Piggies { get; init; } = [];

    /// <summary>Where two stand; others stay where the template has them.</summary>
    public IReadOnlyList<Vector2> PairPlaces { get; init; } = [];

    public void Show(PiggybankModel model, Action doneCallback)
    {
        _model = model;
        SceneObject.SetActive(true);
        ShowPiggies();
        Refresh();
        Open(doneCallback);
    }

    public override void OnButtonEvent(Button button)
    {
        if (button == BTN_CollectingInfo) Refuse();
        else if (button == BTN_AddCoinForCheat_1) Cheat(1);
        else if (button == BTN_AddCoinForCheat_5) Cheat(5);
        else if (button == BTN_AddCoinForCheat_10) Cheat(10);
    }

    protected override void OnCreated() =>
        _places = [.. LIST_CLS_CollectingReward.Select(static slot => slot.RTF_Self.AnchoredPosition)];

    private void ShowPiggies()
    {
        int count = _model.GetCurrRoundRewardCount();
        for (int i = 0; i < LIST_CLS_CollectingReward.Count; i++)
        {
            var slot = LIST_CLS_CollectingReward[i];
            slot.GO_Self.SetActive(i < count);
            if (i >= count) continue;
            // The best one stands in front.
            Piggies[i].Show(_model.GetRewardGrade(count - i), isNext: false);
            slot.RTF_Self.AnchoredPosition = count == 2 ? PairPlaces[i] : _places[i];
        }
    }

    private void Refresh()
    {
        bool isSold = _model.PurchaseType == EPiggybankPurchaseType.IAP;
        TMP_Collecting.SceneObject.SetActive(!isSold);
        TMP_IAPPrice.SceneObject.SetActive(isSold);
        TMP_IAPPrice.Value = _model.GetIAPPrice();
        TMP_AccumulateCoin.Value = CurrencyHUDManager.GetFormattedCurrency(_model.CurrAccumulateCoin);
        TMP_TargetCoin.Value = CurrencyHUDManager.GetCurrencyUnit(_model.CurrTargetCoin);
        TMP_AccumulatePercent.Value = $"{_model.GetCurrAccumulatePercent()}%";
        SLD_AccumulateBar.Max = _model.CurrTargetCoin;
        SLD_AccumulateBar.Value = _model.CurrAccumulateCoin;
        GO_Cheats.SetActive(BuildSetting.IS_DEV && _model.IsAutoCollectingOffer);
    }

    private void Open(Action done)
    {
        Transform[] head = [TF_Collecting, TF_Infomation, TF_RewardBG];
        Transform[] rest = [TF_AccumulateCoin, TF_Bar, BTN_CollectingInfo.Transform];
        var piggies = Piggies.Take(_model.GetCurrRoundRewardCount()).ToArray();
        var slots = LIST_CLS_CollectingReward.Take(piggies.Length).Select(static slot => slot.RTF_Self).ToArray();
        PiggyMotion.Fold([.. head, .. rest, .. slots]);
        IMG_RewardSky.Color = Color.Clear;
        _opening?.Stop();
        var opening = new Sequence();
        foreach (var part in head) opening.Append(PiggyMotion.Pop(part));
        foreach (var slot in slots) opening.Append(PiggyMotion.Pop(slot)).Interval(BeforeNext);
        _opening = opening.Call(() =>
        {
            PiggyMotion.Light(IMG_RewardSky);
            foreach (var part in rest) PiggyMotion.Pop(part);
            foreach (var piggy in piggies) piggy.Breathe();
        }).OnDone(done);
    }

    private void Refuse()
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        TF_AccumulateCoin.StopTweens();
        TF_AccumulateCoin.LocalScale = Vector3.One;
        TF_AccumulateCoin.ScaleTo(Pulsed, PulseTime).Loop(ELoop.Yoyo, 2);
        TemporaryViewHelper.ShowToast(LocaleKey.PIGGY_BANK_TOAST_COLLECT_FAIL);
    }

    private void Cheat(int percent)
    {
        _model.AddCoinForCheat(percent);
        // A bank that is full now has opened another panel.
        if (IsActiveAndEnabled) Refresh();
    }
}
