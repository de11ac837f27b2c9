/*
 * Shows a chapter's face, its progress dots and a panel for each mission in work, at most three at
 * once. Init comes first, then each Refresh brings a new context, which is compared with the
 * panels by mission ID: panels without a mission leave, and missions without a panel enter as
 * slots come free. A leaving panel holds its slot until the layout reports it gone, and only then
 * is the next one added. Rewards are taken by the panels themselves through the context's
 * Complete.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Mission;

/// <summary>The chapter with its reward, and the missions that lead there.</summary>
public sealed class MissionView : MissionView_Base
{
    /// <summary>So many have room.</summary>
    public const int MAX_MISSION_COUNT = 3;

    private const string PATH_PANEL = "Mission/MissionPanel";
    private const string PATH_DOT = "Mission/MissionDot";

    private const float EntryScale = 0.8f;
    private const float EntryTime = 0.25f; // seconds

    private readonly Dictionary<int, MissionPanel> _panelDict = [];
    private MissionViewContext? _context;
    private MissionChapterRewardPanel? _rewardPanel;
    private Action? _showChapterView;
    private Action? _reset;
    /// <summary>
    /// Panels already out of _panelDict whose slot is not free yet.
    /// </summary>
    private int _leaving;

    /// <summary>Set by the template.</summary>
    public SlotLayout SlotLayout { get; init; } = null!;

    /// <param name="showChapterView">Opens the road of all chapters.</param>
    /// <param name="reset">Begins anew; only for developers.</param>
    public void Init(Action showChapterView, Action? reset)
    {
        (_showChapterView, _reset) = (showChapterView, reset);
        BTN_Reset.SceneObject.SetActive(reset is not null);
        ActiveCheck(false);
        ActivePanelGuide(false);
    }

    public void Refresh(MissionViewContext context)
    {
        // Kept before the rest, since RefreshChapter reads LastChapter and AddPanels reads the
        // missions from it.
        _context = context;
        RefreshChapter(context.Chapter);
        RefreshProgress(context.Progress, context.Maximum);
        RefreshPanel(context.Missions);
    }

    /// <summary>The player looks at the list again. What he got elsewhere may have finished a mission.</summary>
    public void OnReturned()
    {
        foreach (var panel in _panelDict.Values) panel.Refresh();
    }

    /// <summary>A finger that taps on the first reward.</summary>
    public void ActivePanelGuide(bool active)
    {
        if (!active) TemporaryViewHelper.FadeImageOf(CLS_Panel.GO_Guide.Transform);
        CLS_Panel.GO_Guide.SetActive(active);
    }

    /// <summary>The whole chapter is done.</summary>
    public void ActiveCheck(bool active) => CLS_Progress.GO_Check.SetActive(active);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // The list is a copy, because the routine runs over several frames and _panelDict can
        // change meanwhile.
        if (button == CLS_Panel.BTN_GetAll) StartRoutine(Co_GetAll([.. _panelDict.Values.Where(static panel => panel.IsClickable)]));
        else if (button == BTN_Reset) _reset?.Invoke();
        else _showChapterView?.Invoke();
    }

    protected override void Update() =>
        CLS_Panel.BTN_GetAll.IsInteractable = _panelDict.Values.Any(static panel => panel.IsClickable);

    private static IEnumerator Co_GetAll(List<MissionPanel> panels)
    {
        foreach (var panel in panels)
        {
            // TryClick checks again, so a panel that can no longer be claimed by its turn is
            // passed over.
            panel.TryClick();
            yield return null;
        }
    }

    private void RefreshChapter(ChapterFace chapter)
    {
        CLS_Chapter.GO_Number.SetActive(chapter.Number is not null);
        CLS_Chapter.GO_Bonus.SetActive(chapter.Number is null);
        // A bonus chapter has no number, which leaves nothing before the slash.
        CLS_Chapter.TMP_Chapter.Value = $"{chapter.Number}/{_context?.LastChapter}";
        ObjectUtil.SafeDestroy(_rewardPanel);
        _rewardPanel = MissionChapterRewardPanel.Create(chapter, CLS_Progress.RTF_Reward, (RectTransform)Transform);
    }

    private void RefreshProgress(int progress, int maximum)
    {
        CLS_Progress.TMP_Progress.Value = $"{progress}/{maximum}";
        foreach (var dot in CLS_Progress.HLG_Progress.Transform.Children.ToList()) dot.SceneObject.Destroy();
        for (int i = 0; i < maximum; i++)
        {
            if (ObjectUtil.OpenView<MissionDot>(PATH_DOT, CLS_Progress.HLG_Progress.Transform) is not { } dot) return;
            // With progress 2 of 5, dots 1 and 2 are shown as reached and 3 to 5 as not.
            dot.Show(i + 1, i < progress);
        }
    }

    private void RefreshPanel(IReadOnlyList<MissionInst> missions)
    {
        // ToList is needed because RemovePanel takes entries out of the dictionary being searched.
        // Panels whose mission stays are not touched here.
        foreach (int id in _panelDict.Keys.Where(id => !missions.Any(mission => mission.ID == id)).ToList()) RemovePanel(id);
        AddPanels();
    }

    // Those that leave still take their place.
    private void AddPanels()
    {
        if (_context is not { } context) return;
        var missing = context.Missions.Where(mission => !_panelDict.ContainsKey(mission.ID)).OrderBy(static mission => mission.Index);
        // With two panels standing and one leaving, 3 - 2 - 1 takes none; the callback in
        // RemovePanel calls again once the slot is free.
        foreach (var mission in missing.Take(MAX_MISSION_COUNT - _panelDict.Count - _leaving).ToList())
        {
            if (ObjectUtil.OpenView<MissionPanel>(PATH_PANEL, TF_Panel) is not { } panel) return;
            panel.Init(mission, context.Complete, canCheat: _reset is not null);
            _panelDict.Add(mission.ID, panel);
            SlotLayout.AddContent(panel);
            panel.Transform.LocalScale = new Vector3(EntryScale);
            panel.ScaleTo(1, EntryTime).Ease(EEase.OutBack);
        }
    }

    private void RemovePanel(int id)
    {
        var panel = _panelDict[id];
        panel.SetState(EMissionPanelState.Completed);
        // Out of the dictionary at once, so neither the claim button nor a later Refresh counts
        // it.
        _panelDict.Remove(id);
        _leaving++;
        SlotLayout.RemoveContent(panel, () =>
        {
            // Lowered before AddPanels, or the freed slot would still count as taken. AddPanels
            // reads the newest context, not the one that caused the removal.
            _leaving--;
            panel.SceneObject.Destroy();
            AddPanels();
        });
    }
}
