using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Progress;

/// <summary>A reward on the way to the boss. What can be taken is gold and hops.</summary>
public sealed class ProgressRewardButton : ProgressRewardButton_Base
{
    private const float GlowTime = 0.3f; // seconds
    private const float OpenTime = 1; // that a box stays open before anything else can be pressed
    private const float TakenAlpha = 0.4f;

    private ProgressRewardGroup _group = null!; // by Init
    private Action<ProgressRewardGroup>? _getReward;
    private Action<ProgressRewardButton, ProgressRewardGroup>? _showPopup;

    /// <summary>How the light behind it grows. Set by the template like the next ones.</summary>
    public Curve ScaleCurve { get; init; } = null!;

    /// <summary>Shows for a prize without a picture of its own.</summary>
    public Picture? Icon { get; init; }

    /// <summary>Width and height of the picture; none takes those that it has.</summary>
    public float? IconSize { get; init; }

    public RectTransform Rect => (RectTransform)Transform;

    public int Index => _group.Index;

    public EProgressButtonState State { get; private set; }

    /// <param name="group">What it gives.</param>
    /// <param name="icon">None takes that of the template.</param>
    /// <param name="bossFace">Looks over the reward that he guards.</param>
    /// <param name="isBoss">Whether he does.</param>
    /// <param name="getReward">The player takes it.</param>
    /// <param name="showPopup">He wants to know what it is.</param>
    public void Init(
        ProgressRewardGroup group,
        Picture? icon,
        Picture? bossFace,
        bool isBoss,
        Action<ProgressRewardGroup> getReward,
        Action<ProgressRewardButton, ProgressRewardGroup> showPopup)
    {
        (_group, _getReward, _showPopup) = (group, getReward, showPopup);
        if ((icon ?? Icon) is { } prize) IMG_Icon.Picture = IMG_Guarded.Picture = prize;
        if (IconSize is { } size) IMG_Icon.Place.Width = IMG_Icon.Place.Height = size;
        IMG_Boss.Picture = bossFace;
        GO_Boss.SetActive(isBoss);
        GO_Gradation.SetActive(false);
        if (isBoss) TMP_Level.Locale = LocaleKey.BOSS;
        else TMP_Level.Value = $"Lv.{group.Level}";
    }

    public void Refresh(EProgressButtonState state)
    {
        State = state;
        bool isReady = state == EProgressButtonState.Ready, isTaken = state == EProgressButtonState.Completed;
        GO_Gradation.SetActive(isReady);
        GO_Gradation.Transform.LocalScale = Vector3.One;
        GO_LevelBG.SetActive(isReady);
        GO_Check.SetActive(isTaken);
        IMG_Icon.Color = Color.White.WithAlpha(isTaken ? TakenAlpha : 1);
        TMP_Level.Style = Host.Content.Theme.Find<TextStyle>(isReady ? "small" : "note-small");
        AMT_Icon.Play(isReady ? "Bounce_Loop" : isTaken ? "Idle_Complete" : "Idle");
    }

    /// <summary>It leaves the track's card behind: its text must still be read.</summary>
    public void ShowOnDark() => TMP_Level.Style = Host.Content.Theme.Find<TextStyle>("small-light");

    /// <summary>Shows that its reward was taken: a box opens, all else glows.</summary>
    public void Open()
    {
        PTC_Open.Restart();
        if (_group.Type == EProgressRewardGroupType.Box) App.Coroutine(Co_OpenBox());
        else Glow();
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (State == EProgressButtonState.Lock) _showPopup?.Invoke(this, _group);
        if (State != EProgressButtonState.Ready) return;
        // A second tap must not take it twice.
        State = EProgressButtonState.Unknown;
        _getReward?.Invoke(_group);
    }

    protected override void OnEnabled()
    {
        if (State != EProgressButtonState.Unknown) Refresh(State);
    }

    private void Glow()
    {
        GO_Gradation.SetActive(true);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Progress_Boss_Icon_Shine);
        StartRoutine(SimpleLerp.Co_LerpScale(GO_Gradation.Transform, ScaleCurve, GlowTime));
    }

    private IEnumerator Co_OpenBox()
    {
        var blocker = TemporaryViewHelper.CreateTouchBlocker();
        GO_Gradation.SetActive(false);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Progress_Reward_Box_Open);
        AMT_Icon.Play("Open");
        yield return null;
        while (!AMT_Icon.IsGone() && AMT_Icon.NormalizedTime < 1) yield return null;
        State = EProgressButtonState.Completed;
        GO_Check.SetActive(true);
        yield return CoroutineUtil.WaitForSeconds(OpenTime);
        TemporaryViewHelper.CloseTouchBlocker(blocker);
    }
}
