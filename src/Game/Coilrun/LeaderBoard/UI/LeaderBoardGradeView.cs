/*
 * Builds the ladder of grades and, on a promotion, plays the rise to the next one. Init stores the
 * context, creates a panel for the grades in its list, and sets them around the grade the player
 * holds before the jump. Co_UpdateGrade then moves the arrow, rearranges the same panels around
 * the new grade and brings the button that lets the player leave. Both buttons and IClosable.Close
 * end in the context's Hide.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Popup;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.LeaderBoard.UI;

/// <summary>The ladder of grades. Whoever rises sees his snake jump one up.</summary>
public sealed class LeaderBoardGradeView : LeaderBoardGradeView_Base, IAutoPlayable, IClosable
{
    private const string PATH_LEADER_BOARD_GRADE_PANEL = "LeaderBoard/LeaderBoardGradePanel";
    /// <summary>
    /// Multiplied by the number of floors already built: the first keeps its width, the third loses
    /// 2 * 25 = 50 units.
    /// </summary>
    private const float Narrowing = 25; // units by which each floor is shorter than the one below it
    private const float BounceInterval = 0.1f; // seconds, like all below
    private const float BeforeJump = 0.5f;
    private const float JumpTime = 0.3f;
    private const float FlashTime = 0.5f;
    private const float TitleTime = 0.2f;

    /// <summary>
    /// Filled from the ground up and never reduced, an order on which Co_Bounce relies when it
    /// walks through the values.
    /// </summary>
    private readonly Dictionary<ELeaderBoardGrade, LeaderBoardGradePanel> _panelDict = [];
    private LeaderBoardGradeViewContext _context = null!; // by Init

    /// <summary>From the first day on. Set by the template like all below.</summary>
    public IReadOnlyList<LeaderBoardDayPoint> DayPointList { get; init; } = [];

    /// <summary>How the snake jumps.</summary>
    public Curve ArrowCurve { get; init; } = null!;

    /// <summary>How a new grade comes.</summary>
    public Curve BounceCurve { get; init; } = null!;

    /// <summary>
    /// During a promotion both buttons start hidden, so this gives BTN_Continue, which appears at
    /// the end.
    /// </summary>
    Button IAutoPlayable.NextButton => BTN_Close.IsActiveAndEnabled ? BTN_Close : BTN_Continue;

    void IClosable.Close() => _context.Hide();

    /// <summary>
    /// Meant for one call per view: CreatePanel adds to the dictionary, and Add throws when a grade
    /// is already there.
    /// </summary>
    public void Init(LeaderBoardGradeViewContext context)
    {
        _context = context;
        IMG_Snake.Picture = context.Snake;
        LeaderBoardDayPoint.Refresh(DayPointList, context.Day);
        CreatePanel();
        RefreshPanel(context.Grade);
        ShowGrade(context.Grade);
        // Nobody leaves before he has seen that he rises.
        BTN_Continue.SceneObject.SetActive(context is { IsAuto: true, IsPromote: false });
        BTN_Close.SceneObject.SetActive(context is { IsAuto: false, IsPromote: false });
        if (context.ShowBounce) StartRoutine(Co_Bounce());
        // The context still carries the old grade here, which is why the ladder is first shown
        // with it and the rise goes to the one above.
        if (context.IsPromote) StartRoutine(Co_UpdateGrade(context.Grade + 1));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _context.Hide();
    }

    // From the ground up.
    private void CreatePanel()
    {
        foreach (var info in _context.GradeRewardInfoList)
        {
            // Without a panel the ladder ends at this height. The lookups by grade further down
            // allow for one that is missing.
            if (ObjectUtil.OpenView<LeaderBoardGradePanel>(PATH_LEADER_BOARD_GRADE_PANEL, RTF_Panel) is not { } panel) return;
            panel.RTF.Width -= Narrowing * _panelDict.Count;
            // Later floors go in front of earlier ones, so the children run from the highest grade
            // down to the ground.
            panel.Transform.SetAsFirstSibling();
            panel.Init(info, place => _context.ShowRewardInfo(info.Grade, place, (RectTransform)Transform));
            _panelDict.Add(info.Grade, panel);
        }
    }

    private void RefreshPanel(ELeaderBoardGrade refreshGrade)
    {
        foreach (var (grade, panel) in _panelDict)
        {
            panel.ChangeState(
                grade < refreshGrade ? EGradePanelState.Passed : grade == refreshGrade ? EGradePanelState.Now : EGradePanelState.Next);
        }

        // The arrow has nowhere to stand without a panel for the grade, so it is hidden rather
        // than left on another floor.
        RTF_Arrow.SceneObject.SetActive(_panelDict.ContainsKey(refreshGrade));
        if (!_panelDict.TryGetValue(refreshGrade, out var home)) return;
        // The world place is given up on purpose: the arrow snaps to its anchor on the new floor,
        // without any movement.
        RTF_Arrow.SetParent(home.Transform, keepWorldPlace: false);
        RTF_Arrow.AnchoredPosition = Vector2.Zero;
    }

    private void ShowGrade(ELeaderBoardGrade grade)
    {
        IMG_Grade.Picture = LeaderBoardUtil.GetGradeIcon(grade);
        TMP_Grade.Locale = LeaderBoardUtil.GetGradeText(grade);
    }

    private IEnumerator Co_Bounce()
    {
        // All are folded before the first one opens, or the upper floors would stand there
        // complete until their turn. The third opens after about 0.2 seconds.
        foreach (var panel in _panelDict.Values) panel.Transform.LocalScale = new Vector3(0, 1, 1);
        foreach (var panel in _panelDict.Values)
        {
            panel.Bounce();
            yield return CoroutineUtil.WaitForSeconds(BounceInterval);
        }
    }

    private IEnumerator Co_UpdateGrade(ELeaderBoardGrade grade)
    {
        yield return CoroutineUtil.WaitForSeconds(BeforeJump);
        if (_panelDict.TryGetValue(grade, out var panel))
        {
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.LeaderBoard_Tier_Up_Arrow_Move);
            // Keeping the world place leaves the snake where it is seen, so that the tween to zero
            // carries it visibly from the old floor to the new one.
            RTF_Arrow.SetParent(panel.Transform, keepWorldPlace: true);
            yield return RTF_Arrow.AnchorTo(Vector2.Zero, JumpTime).Ease(ArrowCurve);
        }
        else
        {
            Host.Log.Error($"{grade}등급의 패널이 없습니다.");
        }

        // Done only after the jump, since it changes the heights of floors and sets the arrow
        // down. It also runs when the panel was missing, so the player still gets his button.
        RefreshPanel(grade);
        ShowGrade(grade);
        yield return Co_ShowNewGrade();
        BTN_Continue.SpringUp();
    }

    private IEnumerator Co_ShowNewGrade()
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.LeaderBoard_Tier_Up_Icon_Change);
        // The title stays folded while the flash grows, and opens together with the confetti.
        RTF_Title.LocalScale = new Vector3(0, 1, 1);
        RTF_TitleFX.LocalScale = Vector3.Zero;
        yield return RTF_TitleFX.ScaleTo(1, FlashTime).Ease(BounceCurve);
        PTC_FX.Restart();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.LeaderBoard_Tier_Up_Confetti);
        yield return RTF_Title.ScaleTo(1, TitleTime).Ease(BounceCurve);
    }
}
