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

/// <summary>What the player earned. He leaves it with a press, and then it is paid.</summary>
public sealed class RewardView_TimeAttack : RewardView_TimeAttack_Base, IAutoPlayable
{
    private const float PopTime = 0.5f; // seconds

    private Action<Vector3, Vector3>? _onClickNothanks;

    public RewardNativeView NativeView { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_NoThanks;

    /// <param name="stage">The one that was played.</param>
    /// <param name="hasPoster">Something to look at hangs below.</param>
    /// <param name="onClickNothanks">Told where coins and gems stand on the canvas.</param>
    public void Init(MatchOutcome outcome, int stage, bool hasPoster, Action<Vector3, Vector3> onClickNothanks)
    {
        _onClickNothanks = onClickNothanks;
        bool isWon = outcome.Reason == EGameOverReason.Success;
        TMP_Stage.Localize(LocaleKey.STAGE_NUMBER, stage);
        TMP_Title.Locale = isWon ? LocaleKey.STAGE_CLEAR : LocaleKey.GAME_OVER;
        CLS_Coin.TMP_Coin.Value = "+" + CurrencyHUDManager.GetCurrencyUnit(outcome.Coin);
        CLS_Gem.GO_Self.SetActive(outcome.Gem > 0);
        CLS_Gem.TMP_Gem.Value = "+" + CurrencyHUDManager.GetCurrencyUnit(outcome.Gem, useNumberSymbol: false);
        if (isWon) PTC_BG.Restart();
        if (hasPoster) NativeView.Show();
        Pop(TMP_Title.Transform, 0);
        Pop(CLS_Coin.RTF_Self, 0.25);
        Pop(CLS_Gem.RTF_Self, 0.45);
        Pop(BTN_NoThanks.Transform, 0.7);
    }

    public override void OnButtonEvent(Button button)
    {
        if (button != BTN_NoThanks || _onClickNothanks is not { } leave) return;
        _onClickNothanks = null;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        BTN_NoThanks.SceneObject.SetActive(false);
        leave(CLS_Coin.IMG_Icon.Transform.Position, CLS_Gem.IMG_Icon.Transform.Position);
    }

    private static void Pop(Transform element, double delay)
    {
        element.LocalScale = Vector3.Zero;
        element.ScaleTo(1, PopTime).Ease(EEase.OutBack).Delay(delay);
    }
}
