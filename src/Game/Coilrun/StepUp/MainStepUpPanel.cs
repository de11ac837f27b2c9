/*
 * Drives the panel of the large gift: a bar that fills with the videos, then a button that takes
 * the gift. Init builds the box icon and the text and has to run first, since clicks go through
 * its context. After that the view calls RefreshProgression for the bar and Refresh for the state.
 * A claim goes out through the context, and its effect comes back as another Refresh.
 */
using System.Collections;
using System.Globalization;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.StepUp;

/// <summary>The large gift at the top of the ladder, and how many videos it still takes.</summary>
public sealed class MainStepUpPanel : MainStepUpPanel_Base, IStepUpPanel
{
    private const float PROGRESS_REFRESH_DURATION = 0.5f; // seconds, as all below
    private const float FADE_IN_DURATION = 0.2f;
    private const float FADE_OUT_DURATION = 0.3f;
    private const float FadePause = 0.5f;

    private StepUpPanelContext _context = null!; // by Init
    private StepUpIcon_Box? _box;
    private EStepUpPanelState _state;

    /// <summary>Set by the template like what follows.</summary>
    public UIHighlighter Highliter { get; init; } = null!;

    public Curve FadeCurve { get; init; } = null!;

    public void Init(StepUpPanelContext context)
    {
        _context = context;
        _box = StepUpFace.CreateIcon<StepUpIcon_Box>(context.Inst, TF_Icon);
        IMG_Fade.Color = Color.White.WithAlpha(0);
        StepUpFace.Describe(TMP_Desc, context.Inst, static value => value.ToString(CultureInfo.InvariantCulture));
    }

    /// <param name="callback">Called when the panel shows it.</param>
    public void Refresh(EStepUpPanelState state, Action? callback)
    {
        // Kept before it is overwritten, because only the change from Lock to Ready earns the
        // flash. A fresh panel starts at Unknown, so one that opens on Ready switches at once.
        var before = _state;
        _state = state;
        switch (state)
        {
            case EStepUpPanelState.Ready when before == EStepUpPanelState.Lock:
                FadeInOut(SwitchToReady, callback);
                break;
            case EStepUpPanelState.Ready:
                SwitchToReady();
                callback?.Invoke();
                break;
            case EStepUpPanelState.Lock:
                GO_InProgression.SetActive(true);
                GO_ReadyGet.SetActive(false);
                // He may earn another one before he leaves.
                BTN_Get.IsInteractable = true;
                _box?.Active(false);
                Highliter.Stop_Highlight();
                callback?.Invoke();
                break;
        }
    }

    public void RefreshProgression(int progression, int maxProgression, bool immediate)
    {
        if (!IsActiveAndEnabled) return;
        string text = $"{progression}/{maxProgression}";
        // 3 of 5 fills 0.6 of the width, and 7 of 5 stays at the full width. A maximum of 0
        // divides by 1 instead.
        float width = RTF_Progress.Width * Math.Clamp(progression / (float)Math.Max(1, maxProgression), 0, 1);
        if (immediate)
        {
            IMG_Progress.Place.Width = width;
            TMP_Progress.Value = text;
            return;
        }

        var fill = IMG_Progress.Place;
        // The old number stays until the bar has arrived, and then the box hops.
        Tween.Number(fill.Width, width, PROGRESS_REFRESH_DURATION, now => fill.Width = now).TiedTo(this).OnDone(() =>
        {
            TMP_Progress.Value = text;
            _box?.ShowBounceAni();
        });
    }

    /// <summary>Covers the panel with a flash.</summary>
    /// <param name="halfCallback">Called while nothing can be seen.</param>
    /// <param name="endCallback">Called when it is over.</param>
    public void FadeInOut(Action? halfCallback, Action? endCallback) => StartRoutine(Co_FadeInOut(halfCallback, endCallback));

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Box) _context.ShowRewardInfo(BTN_Box.Place);
        if (button != BTN_Get) return;
        // Locked before the box opens, so that a second click during the animation can't claim
        // again. The refusal callback unlocks it, and so does Refresh with Lock once the gift is
        // taken.
        BTN_Get.IsInteractable = false;
        if (_box is null) Claim();
        else _box.Open(Claim);

        void Claim() => _context.GetReward(BTN_Get.Transform.Position, () => BTN_Get.IsInteractable = true);
    }

    private void SwitchToReady()
    {
        GO_InProgression.SetActive(false);
        GO_ReadyGet.SetActive(true);
        _box?.Active(true);
        Highliter.Stop_Highlight();
        Highliter.Do_Highlight(loop: true);
    }

    private IEnumerator Co_FadeInOut(Action? halfCallback, Action? endCallback)
    {
        // With the pauses this takes about 1.5 seconds. halfCallback comes after 0.7, when the
        // cover has finished fading in, so the swap of the panel's objects happens behind it.
        yield return CoroutineUtil.WaitForSeconds(FadePause);
        yield return Tween.Number(0, 1, FADE_IN_DURATION, Cover).TiedTo(this);
        halfCallback?.Invoke();
        yield return Tween.Number(1, 0, FADE_OUT_DURATION, Cover).TiedTo(this);
        yield return CoroutineUtil.WaitForSeconds(FadePause);
        endCallback?.Invoke();
    }

    /// <summary>
    /// Clamped because a curve may run past 0 or 1, which is no valid alpha.
    /// </summary>
    private void Cover(float share) => IMG_Fade.Color = Color.White.WithAlpha(Math.Clamp(FadeCurve.Evaluate(share), 0, 1));
}
