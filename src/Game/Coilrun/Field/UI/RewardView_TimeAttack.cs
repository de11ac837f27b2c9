using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.NativeAds;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What the player earned. He takes it as it is, or lets a video multiply the coins by what the wheel shows.</summary>
public sealed class RewardView_TimeAttack : RewardView_TimeAttack_Base, IAutoPlayable
{
    private const float PopTime = 0.5f; // seconds
    private const float BeforeWheel = 0.7f;
    private const float BeforeNoThanks = 2; // after the wheel

    // What takes the room of a poster that isn't there.
    private const float LargePay = 1.15f;
    private const float LowerPay = 70;

    private RewardViewContext? _context;
    private Tween? _noThankOpen;

    public RewardNativeView NativeView { get; init; } = null!;

    public MultipleRVRoulette Roulette { get; init; } = null!;

    public Curve BounceCurve { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_NoThanks;

    public void Init(RewardViewContext context)
    {
        _context = context;
        var outcome = context.Outcome;
        bool isWon = outcome.Reason == EGameOverReason.Success;
        TMP_Stage.Localize(LocaleKey.STAGE_NUMBER, context.Stage);
        TMP_Title.Locale = isWon ? LocaleKey.STAGE_CLEAR : LocaleKey.GAME_OVER;
        CLS_Coin.TMP_Coin.Value = "+" + CurrencyHUDManager.GetCurrencyUnit(outcome.Coin);
        CLS_Gem.GO_Self.SetActive(outcome.Gem > 0);
        CLS_Gem.TMP_Gem.Value = "+" + CurrencyHUDManager.GetCurrencyUnit(outcome.Gem, useNumberSymbol: false);
        IMG_Snake.Picture = context.Skin?.Risen;
        if (isWon) PTC_BG.Restart();
        if (context.HasPoster) NativeView.Show();
        else Spread();
        Pop(TMP_Title.Transform, 0);
        Pop(CLS_Coin.RTF_Self, 0.25);
        Pop(CLS_Gem.RTF_Self, 0.45);
        Pop(RTF_Wheel, BeforeWheel);
        Pop(BTN_RVReward.Transform, BeforeWheel);
        BTN_NoThanks.SceneObject.SetActive(false);
        _noThankOpen = Tween.After(BeforeWheel + BeforeNoThanks, () =>
        {
            BTN_NoThanks.SceneObject.SetActive(true);
            Pop(BTN_NoThanks.Transform, 0);
        }).TiedTo(this);
        Roulette.StartRoulette(outcome.Coin, context.RVArrowCurveType, BounceCurve);
    }

    public override void OnButtonEvent(Button button)
    {
        if (_context is not { } context) return;
        // Only the first answer counts.
        _context = null;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _noThankOpen?.Stop();
        Roulette.StopRoulette();
        var (coin, gem) = (CLS_Coin.IMG_Icon.Transform.Position, CLS_Gem.IMG_Icon.Transform.Position);
        BTN_NoThanks.SceneObject.SetActive(false);
        if (button == BTN_NoThanks)
        {
            BTN_RVReward.IsInteractable = false;
            context.OnClickNothanks(coin, gem);
        }
        else
        {
            var place = BTN_RVReward.Place;
            context.OnClickRV(coin, gem, new Vector3(place.ToScreen(place.Rect.Center), 0), Roulette.RVMultiplyValue);
        }
    }

    private static void Pop(Transform element, double delay)
    {
        var scale = element.LocalScale;
        element.LocalScale = Vector3.Zero;
        element.ScaleTo(scale, PopTime).Ease(EEase.OutBack).Delay(delay);
    }

    private void Spread()
    {
        RTF_Pay.AnchoredPosition -= new Vector2(0, LowerPay);
        RTF_Pay.LocalScale = new Vector3(LargePay);
        RTF_Wheel.LocalScale = Vector3.One;
    }
}
