/*
 * Builds the ladder on the screen and moves it along with progress that the manager keeps. Init
 * opens the panels and must come before RefreshView, which gets bare counts and turns them into
 * panel states. Clicks leave through the context's delegates, and their effect returns as a new
 * RefreshView: at once, or as a routine that marks the steps, then the large gift, then lets the
 * snake climb. When no step is left, a countdown takes the ladder's place and calls OnTimeOver at
 * its end.
 */
using System.Collections;
using Coilrun.Popup;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Util;

namespace Coilrun.StepUp;

/// <summary>
/// The ladder of gifts, from the ground up to the large one. The player's snake climbs it: it waits below the step that comes next.
/// </summary>
public sealed class StepUpView : StepUpView_Base, IAutoPlayable, IClosable
{
    private const string PATH_MAIN_STEPUP_PANEL = "StepUp/MainStepUpPanel";
    private const string PATH_SUB_STEPUP_PANEL = "StepUp/SubStepUpPanel";
    private const string ANI_SHOW = "Show";
    private const string ANI_HIDE = "Hide";
    private const string ANI_IDLE = "Idle";
    private const float READY_DELAY_DURATION = 1.2f; // seconds, as all below
    private const float CALLBACK_DELAY_DURATION = 0.4f;
    private const float ClimbTime = 0.4f;
    private const float PassTime = 0.3f;
    private const float Narrowing = 28; // units by which each step is shorter than the one below it

    /// <summary>
    /// The index is the number of the step from the ground, starting at 0. StateOf and Climb rely
    /// on that, though the siblings lie the other way round.
    /// </summary>
    private readonly List<SubStepUpPanel> _subStepUpPanelList = [];
    private StepUpViewContext _context = null!; // by Init
    private MainStepUpPanel? _mainStepUpPanel;
    /// <summary>
    /// The animated refresh under way. A newer refresh swaps it out, so that an older one doesn't
    /// go on with outdated counts.
    /// </summary>
    private Routine? _coRefresh;
    private bool _initiated;

    /// <summary>Set by the template like what follows.</summary>
    public CanvasGroup CanvasGroup { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    public Curve LayoutRefreshCurve { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    private Column Ladder => VLG_SubStepUpLayout;

    void IClosable.Close() => Hide();

    public void Init(StepUpViewContext context)
    {
        // A second call would add all the panels again.
        if (_initiated) return;
        _context = context;
        RTF_Guide.SceneObject.SetActive(false);
        // Hidden by default, so ShowResetButton works only after Init.
        BTN_Reset.SceneObject.SetActive(false);
        IMG_Snake.Picture = CLS_Timer.IMG_Rested.Picture = context.Snake;
        var record = context.StepUpRecord;
        _mainStepUpPanel = ObjectUtil.OpenView<MainStepUpPanel>(PATH_MAIN_STEPUP_PANEL, RTF_MainStepUpPanel);
        if (_mainStepUpPanel is not null)
        {
            ((RectTransform)_mainStepUpPanel.Transform).SetFullStretch();
            // The large gift needs no video at the moment of taking, so the refusal callback is
            // dropped and there is no free way. The panel's button comes back through Refresh with
            // Lock.
            _mainStepUpPanel.Init(new StepUpPanelContext(
                record.MainInst, (inst, place, _) => context.GetMainReward(inst, place), null, ShowInfo));
        }

        foreach (var inst in record.SubInstList)
        {
            // Stops instead of skipping, so that the list has no gap and each index still matches
            // its step.
            if (ObjectUtil.OpenView<SubStepUpPanel>(PATH_SUB_STEPUP_PANEL, Ladder.Transform) is not { } panel) break;
            if (inst.RVCount == 0) inst.SetGuide(ShowGuide);
            // The first step keeps its width, and the third loses 2 × 28 = 56 units.
            panel.Rect.Width -= Narrowing * _subStepUpPanelList.Count;
            panel.SceneObject.Name = $"Step{_subStepUpPanelList.Count + 1}";
            panel.Init(new StepUpPanelContext(inst, context.GetSubReward_RV, context.GetSubReward_Free, ShowInfo));
            // Upwards, one on the other.
            panel.Transform.SetAsFirstSibling();
            _subStepUpPanelList.Add(panel);
        }

        _initiated = true;
        StartRoutine(Co_Show());

        // In the view, not in the button, so that the bubble has the whole screen.
        void ShowInfo(StepUpRewardInst inst, RectTransform pointed, RectTransform parent) =>
            context.ShowRewardInfo(inst, pointed, (RectTransform)Transform);
    }

    public void ShowResetButton() => BTN_Reset.SceneObject.SetActive(true);

    /// <param name="mainStepUpProgression">Videos that count for the large gift.</param>
    /// <param name="mainRVCount">How many it takes.</param>
    /// <param name="subStepUpProgression">Steps that the player has taken.</param>
    /// <param name="subListCount">How many there are.</param>
    /// <param name="immediate">Without the climb to the next one.</param>
    public void RefreshView(
        int mainStepUpProgression, int mainRVCount, int subStepUpProgression, int subListCount, bool immediate)
    {
        if (!IsActiveAndEnabled) return;
        // He may be quicker than his snake.
        RTF_SubStepArrow.StopTweens();
        foreach (var panel in _subStepUpPanelList) panel.StopTweens();
        // Climb switches the layout off and back on only at its end, so a climb that was cut short
        // would leave it off.
        Ladder.Enabled = true;
        if (!immediate)
        {
            // Starts from the place before the step was taken, so that there is something to
            // climb.
            PutSnakeBelow(subStepUpProgression - 1);
            this.SwapCoroutine(ref _coRefresh, Co_Refresh());
            return;
        }

        this.SwapCoroutine(ref _coRefresh, null);
        RefreshMainPanel(mainStepUpProgression, mainRVCount, immediate: true, null);
        RefreshSubPanel(subStepUpProgression);
        RefreshSubPanelLayout(subStepUpProgression, subListCount, immediate: true);

        IEnumerator Co_Refresh()
        {
            yield return Co_RefreshSubPanel(subStepUpProgression);
            // Waits until the large gift's panel calls done, after its flash if there is one.
            // Every path of RefreshMainPanel must therefore call its callback, or the climb would
            // never come.
            yield return CoroutineWaiter.Call(done => RefreshMainPanel(mainStepUpProgression, mainRVCount, immediate: false, done));
            RefreshSubPanelLayout(subStepUpProgression, subListCount, immediate: false);
        }
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) Hide();
        else if (button == BTN_Reset) _context.Reset();
    }

    /// <summary>
    /// With a progression of 2, steps 0 and 1 are Completed, 2 is Ready and the rest are Lock. Once
    /// it reaches the number of steps, all are Completed.
    /// </summary>
    private static EStepUpPanelState StateOf(int index, int progression) =>
        index < progression ? EStepUpPanelState.Completed : index == progression ? EStepUpPanelState.Ready : EStepUpPanelState.Lock;

    private void Hide() => _context.Hide();

    private void ShowGuide(RectTransform rtf)
    {
        // Keeps its local place, so it lands at the same offset from whichever button it is hung
        // on.
        RTF_Guide.SetParent(rtf, keepWorldPlace: false);
        RTF_Guide.SceneObject.SetActive(true);
    }

    private void RefreshMainPanel(int progression, int maxProgression, bool immediate, Action? callback)
    {
        if (_mainStepUpPanel is null)
        {
            callback?.Invoke();
            return;
        }

        _mainStepUpPanel.RefreshProgression(progression, maxProgression, immediate);
        _mainStepUpPanel.Refresh(progression < maxProgression ? EStepUpPanelState.Lock : EStepUpPanelState.Ready, callback);
    }

    private void RefreshSubPanel(int progression)
    {
        for (int i = 0; i < _subStepUpPanelList.Count; i++) _subStepUpPanelList[i].Refresh(StateOf(i, progression));
    }

    private IEnumerator Co_RefreshSubPanel(int progression)
    {
        for (int i = 0; i < _subStepUpPanelList.Count; i++)
        {
            // The steps already taken change at once, and the next one follows after a pause. When
            // all are taken no index matches, and the pause falls away.
            if (i == progression) yield return CoroutineUtil.WaitForSeconds(READY_DELAY_DURATION);
            _subStepUpPanelList[i].Refresh(StateOf(i, progression));
        }

        yield return CoroutineUtil.WaitForSeconds(CALLBACK_DELAY_DURATION);
    }

    private void RefreshSubPanelLayout(int progression, int maxProgression, bool immediate)
    {
        if (progression >= maxProgression)
        {
            // The countdown already runs. Starting another would call OnTimeOver twice.
            if (CLS_Timer.AMT_Popup.State == ANI_SHOW) return;
            AMT_SubStepUpPanel.Play(ANI_HIDE);
            CLS_Timer.AMT_Popup.Play(ANI_SHOW);
            StartRoutine(Co_RefreshTime());
            return;
        }

        AMT_SubStepUpPanel.Play(ANI_SHOW);
        CLS_Timer.AMT_Popup.Play(ANI_IDLE);
        if (immediate) PutSnakeBelow(progression);
        else Climb(progression);
    }

    /// <summary>
    /// The first step is the lowest sibling. With 5 steps, step 0 puts the snake at index 5, under
    /// all of them, and step 2 at 3, with two steps below it. Negative steps count as 0.
    /// </summary>
    private void PutSnakeBelow(int step) => RTF_SubStepArrow.SiblingIndex = _subStepUpPanelList.Count - Math.Max(0, step);

    // The snake and the step that it has taken change places.
    private void Climb(int next)
    {
        // Needs a next of at least 1, as the step below it is the one just taken.
        var taken = _subStepUpPanelList[next - 1].Rect;
        // Each moves by the other's height and the gap. With a step of 100, a snake of 60 and a
        // gap of 10, the snake rises 110 and the step sinks 70.
        float up = taken.Height + Ladder.Gap, down = RTF_SubStepArrow.Height + Ladder.Gap;
        // The column would otherwise put both back in their places while they move.
        Ladder.Enabled = false;
        taken.AnchorYTo(taken.AnchoredPosition.Y - down, PassTime).Ease(LayoutRefreshCurve);
        // The climb takes longer than the step's way down, so both have arrived when the order
        // changes and the layout takes over again.
        RTF_SubStepArrow.AnchorYTo(RTF_SubStepArrow.AnchoredPosition.Y + up, ClimbTime).Ease(LayoutRefreshCurve).OnDone(() =>
        {
            PutSnakeBelow(next);
            Ladder.Enabled = true;
        });
    }

    private IEnumerator Co_Show()
    {
        // No clicks until the opening animation has played through.
        CanvasGroup.IsInteractable = false;
        CanvasGroup.Alpha = 0;
        Animator.Play(ANI_SHOW);
        // One frame for the animator to enter the state before its time is read.
        yield return null;
        while (Animator.NormalizedTime < 1) yield return null;
        CanvasGroup.IsInteractable = true;
    }

    private IEnumerator Co_RefreshTime()
    {
        // Lets a frame pass first, so that OnTimeOver can't come from inside the refresh that
        // started the countdown.
        yield return null;
        while (true)
        {
            // Uses the same limit as StepUpRules.IsOver, so a ladder opened after this point is a
            // new one.
            var left = _context.StepUpRecord.NextRefreshDate - _context.Now();
            if (left <= TimeSpan.Zero) break;
            CLS_Timer.TMP_LeftTime.Value = $"{left.Hours:D2}:{left.Minutes:D2}:{left.Seconds:D2}";
            yield return null;
        }

        Host.Log.Info("StepUpView 시간 초과");
        _context.OnTimeOver();
    }
}
