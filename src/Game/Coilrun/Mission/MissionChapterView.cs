/*
 * Builds the scrolling road of chapter panels and plays the unlocking of a finished chapter. Init
 * must come first: it opens the panels, greets the player at the current one and starts Co_Init,
 * which lays out the road and places the scroll and the curtain. Open may follow at once, since
 * Co_Open waits for _initiated before it moves anything. The view changes no progress itself: it
 * only calls back, to be closed or to have the reward handed over.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Util;

namespace Coilrun.Mission;

/// <summary>The road of all chapters, from the first one at the bottom to the bonus chapters in the sky. What lies ahead is still dark.</summary>
public sealed class MissionChapterView : MissionChapterView_Base, IAutoPlayable
{
    private const string PATH_CHAPTER_PANEL = "Mission/MissionChapterPanel";
    private const string PATH_BONUS_CHAPTER_PANEL = "Mission/MissionChapterPanel_Bonus";
    private const float PADDING_SIZE_CONTENT = 600;
    private const float ScrollDuration = 0.8f; // seconds
    private const float CurtainDuration = 0.9f;

    /// <summary>
    /// By chapter number. A bonus chapter has none, so its panel is kept in _bonusPanel.
    /// </summary>
    private readonly Dictionary<int, MissionChapterPanel> _panelDict = [];
    private MissionChapterPanel? _bonusPanel;
    private Action? _hide;
    private Action<bool>? _getReward;
    private bool _initiated;

    /// <summary>Set by the template like what follows.</summary>
    public CanvasGroup CanvasGroup { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    public void Init(MissionRoadContext context)
    {
        var (chapters, chapter) = (context.Chapters, context.Chapter);
        (_hide, _getReward) = (context.Hide, context.GetReward);
        GO_CurtainLine.SetActive(chapter > 1);
        for (int i = 0; i < chapters.Count; i++)
        {
            var face = chapters[i];
            string path = face.Number is null ? PATH_BONUS_CHAPTER_PANEL : PATH_CHAPTER_PANEL;
            if (ObjectUtil.OpenView<MissionChapterPanel>(path, RTF_Layout) is not { } panel) continue;
            // A bonus chapter's null number makes this comparison false, so it is shown locked. At
            // chapter 4, panels 1 to 3 are completed.
            panel.Init(face, face.Number < chapter, i);
            // Each later chapter goes before the earlier ones, which leaves the first at the end
            // of the layout.
            panel.Transform.SetAsFirstSibling();
            if (face.Number is { } number) _panelDict[number] = panel;
            else _bonusPanel = panel;
        }

        FindPanel(chapter)?.Welcome(context.Traveller);
        StartRoutine(Co_Init(chapter));
    }

    /// <summary>Travels to the chapter that was finished, unlocks its reward and asks for it. The player can't leave before he has it.</summary>
    public void Open(int chapter)
    {
        // Returns before the close button is hidden, so that the player can still leave.
        if (FindPanel(chapter) is not { } panel)
        {
            Host.Log.Error($"{chapter} 패널이 없습니다.");
            return;
        }

        GO_CurtainLine.SetActive(true);
        BTN_Close.SceneObject.SetActive(false);
        StartRoutine(Co_Open(panel));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _hide?.Invoke();
    }

    /// <summary>
    /// Past the last numbered chapter this falls back to the bonus panel, and to null if there is
    /// none.
    /// </summary>
    private MissionChapterPanel? FindPanel(int chapter) => _panelDict.GetValueOrDefault(chapter) ?? _bonusPanel;

    private IEnumerator Co_Init(int chapter)
    {
        CanvasGroup.IsInteractable = false;
        CanvasGroup.Alpha = 0;
        // The height of the layout is needed for the content, and that of the content for the
        // curtain, so the order matters.
        RTF_Layout.Rebuild();
        RTF_Content.Height = RTF_Layout.Height + PADDING_SIZE_CONTENT;
        RTF_Curtain.SizeOffset = new Vector2(0, RTF_Content.Height);
        yield return null;
        if (FindPanel(chapter) is { } panel) SR_Reward.Position = SR_Reward.PositionOf(panel.RTF);
        // The curtain hangs from the top down to the last finished chapter: with the top at 3000
        // and its mark at 500, it is 2500 long. At chapter 1 there is no such panel, and the whole
        // road stays covered.
        if (_panelDict.TryGetValue(chapter - 1, out var last)) RTF_Curtain.SizeOffset = new Vector2(0, DepthOf(last));
        Animator.Play("Show");
        yield return AnimationUtil.Co_CheckCurrentStateEnd(Animator, null);
        CanvasGroup.IsInteractable = true;
        _initiated = true;
    }

    private IEnumerator Co_Open(MissionChapterPanel panel)
    {
        var blocker = TemporaryViewHelper.CreateTouchBlocker();
        // Co_Init sets the scroll and the curtain itself, and would undo a movement begun earlier.
        yield return CoroutineUtil.WaitUntil(() => _initiated);
        yield return SR_Reward.ScrollTo(SR_Reward.PositionOf(panel.RTF), ScrollDuration).Ease(EEase.InOutCubic);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Mission_Reward_Curtain_Open);
        yield return RTF_Curtain.SizeTo(new Vector2(0, DepthOf(panel)), CurtainDuration).Ease(EEase.InOutCubic);
        TemporaryViewHelper.CloseTouchBlocker(blocker);
        // Runs when the panel's animation has ended. The flag tells the manager which of its
        // counters to move.
        panel.Open(() => _getReward?.Invoke(panel == _bonusPanel));
    }

    // From the top of the road.
    private float DepthOf(MissionChapterPanel panel) =>
        RTF_Content.Rect.Top - RTF_Content.ToLocal(panel.Pos.ToScreen(Vector2.Zero)).Y;
}
