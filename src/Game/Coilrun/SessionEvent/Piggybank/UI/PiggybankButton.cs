using System.Collections;
using System.Numerics;
using Coilrun.Lobby;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>Leads from the lobby to the piggy bank, and tells how full it is. A full one trembles and counts down.</summary>
public sealed class PiggybankButton : PiggybankButton_Base
{
    private const float PulseTime = 0.4f; // seconds
    private const float Pulsed = 1.3f;
    private const float ClickTime = 0.1f;
    private const float Clicked = 1.2f;

    private PiggybankModel? _model;
    private Action? _onClick;
    private Transform? _parentTF;
    private Routine? _timerCo;

    public SideButton Body { get; init; } = null!;

    /// <param name="model">What it shows.</param>
    /// <param name="onClick">Opens the bank.</param>
    /// <param name="parentTF">Its place at the side, which closes up without it.</param>
    public void Show(PiggybankModel model, Action onClick, Transform parentTF)
    {
        (_model, _onClick, _parentTF) = (model, onClick, parentTF);
        SceneObject.SetActive(true);
        Refresh();
    }

    public void Refresh()
    {
        if (_model is not { } model) return;
        bool isFull = model.ProgressState == PiggybankModel.EStateType.PurchaseTime;
        Rest(RTF_Icon);
        Rest(TMP_Progress.Transform);
        TMP_Progress.Color = isFull ? Host.Content.Theme.FindColor("you") ?? Color.White : Color.White;
        if (isFull) TMP_Progress.Locale = LocaleKey.PIGGY_BANK_FULL;
        else TMP_Progress.Value = $"{model.GetCurrAccumulatePercent()}%";
        this.SwapCoroutine(ref _timerCo, isFull && IsActiveAndEnabled ? Co_ShowTime(model) : null);
        if (!isFull)
        {
            Body.Caption.Locale = LocaleKey.PIGGY_BANK_BUTTON;
            return;
        }

        TMP_Progress.ScaleTo(Pulsed, PulseTime).Loop(ELoop.Yoyo);
        new Sequence().Append(RTF_Icon.TurnTo(new Vector3(0, 0, 8), 0.06).Loop(ELoop.Yoyo, 10)).Interval(1).Loop(ELoop.Restart);
    }

    public void Hide() => _parentTF?.SceneObject.SetActive(false);

    public override void OnButtonEvent(Button button)
    {
        Rest(Body.Transform);
        Body.ScaleTo(Clicked, ClickTime).Loop(ELoop.Yoyo, 2);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClick?.Invoke();
    }

    protected override void OnEnabled() => Refresh();

    private IEnumerator Co_ShowTime(PiggybankModel model)
    {
        while (true)
        {
            Body.Caption.Value = TimeUtil.GetRemainTimeText(model.GetLeftPurchaseTime());
            yield return CoroutineUtil.WaitForSeconds(1);
        }
    }

    private static void Rest(Transform part)
    {
        part.StopTweens();
        (part.LocalScale, part.LocalRotation) = (Vector3.One, Quaternion.Identity);
    }
}
