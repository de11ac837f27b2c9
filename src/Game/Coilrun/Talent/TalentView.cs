using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Drawing;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Talent;

/// <summary>The talents as a beanstalk that the player's snake climbs. What he can't reach yet lies above the clouds.</summary>
public sealed class TalentView : TalentView_Base
{
    private const string PATH_STAGE_GROUP = "Talent/StageGroupView";
    private const float GuideDim = 0.5f;
    private const int GuideOrder = 11; // over what a guide lifts
    private const float HighestBubble = 0.8f; // of the screen
    private const float BubbleScroll = 500;
    private const float BubbleScrollTime = 0.2f; // seconds

    private readonly List<StageGroupView> _groupViewList = []; // from the bottom up
    private TalentViewContext _context = null!; // by Init
    private float _originCompletedBGHeight;

    /// <summary>Set by the template.</summary>
    public ItemCompletePopupView CompletePopup { get; init; } = null!;

    public IEnumerable<TalentItemView> ItemViews => _groupViewList.SelectMany(static group => group.ItemViews);

    private RectTransform Place => (RectTransform)Transform;

    private TalentItemView? FirstTalentItem => _groupViewList.Count > 0 ? _groupViewList[0].FirstTalentItem : null;

    /// <param name="context">What it shows and calls.</param>
    /// <param name="parent">The room above the bar of tabs.</param>
    public void Init(TalentViewContext context, RectTransform? parent = null)
    {
        _context = context;
        Place.SetFullStretch();
        Place.OffsetMin = new Vector2(0, (parent?.OffsetMin.Y ?? 0) * -0.5f);
        _originCompletedBGHeight = RTF_CompleteBG.Height;
        foreach (var group in context.Groups)
        {
            if (ObjectUtil.OpenView<StageGroupView>(PATH_STAGE_GROUP, VLG_Content.Transform) is not { } view) break;
            view.Init(group, RTF_Viewport, context);
            view.Transform.SetAsFirstSibling();
            _groupViewList.Add(view);
        }

        // The ground lies behind all groups.
        RTF_Ground.SetAsFirstSibling();
        CompletePopup.Hide();
        RTF_TalentItemGuide.SceneObject.SetActive(false);
    }

    /// <param name="snake">The player's.</param>
    public void Show(Picture? snake)
    {
        SceneObject.SetActive(true);
        IMG_Snake.Picture = snake;
    }

    public void Hide()
    {
        CompletePopup.Hide();
        SceneObject.SetActive(false);
    }

    /// <param name="stage">Where the player is.</param>
    /// <param name="completedNormalTalentCount">How far his snake has climbed.</param>
    public void Refresh(int stage, int completedNormalTalentCount)
    {
        foreach (var item in ItemViews) item.Refresh(_context.GetState(item.Talent));
        int shownStage = _groupViewList.Count > 0 ? Math.Min(stage, _groupViewList[^1].Stage) : stage;
        foreach (var group in _groupViewList) group.SetActiveBackground(group.Stage == shownStage);
        RTF_CompleteBG.Height = GetCompleteHeight(completedNormalTalentCount);
        var padding = VLG_Content.Padding;
        bool isAllOpen = _groupViewList.TrueForAll(group => group.Stage <= stage);
        RTF_Sky.Height = padding.Y + _groupViewList.Where(group => group.Stage <= stage).Sum(static group => group.Height)
            + (isAllOpen ? padding.W : 0);
    }

    /// <summary>Lets the snake climb.</summary>
    /// <param name="duration">In seconds.</param>
    /// <param name="completedNormalTalentCount">Up to there.</param>
    public void StartProgressCompleteBG(float duration, int completedNormalTalentCount) =>
        Tween.Number(RTF_CompleteBG.Height, GetCompleteHeight(completedNormalTalentCount), duration, height => RTF_CompleteBG.Height = height)
            .Ease(EEase.OutExpo).TiedTo(this);

    /// <summary>Puts a row of the board at the lower end of the screen.</summary>
    /// <param name="viewIndex">The row from 0; -1 for the foot of the stalk.</param>
    public void FixedScrollToCenter(int viewIndex)
    {
        Place.Rebuild();
        // The board goes on below the bar of tabs.
        float hidden = -Place.OffsetMin.Y;
        float room = VLG_Content.Place.Height - RTF_Viewport.Height;
        float way = (viewIndex * StageGroupView.ITEM_HEIGHT) + VLG_Content.Padding.Y - hidden;
        SR_Content.Position = viewIndex < 0 || room <= 0 ? 0 : Math.Clamp(way / room, 0, 1);
    }

    /// <summary>Brings a bubble down that opened too far up.</summary>
    public void Scroll(RectTransform bubble)
    {
        float room = VLG_Content.Place.Height - RTF_Viewport.Height;
        if (bubble.ToScreen(bubble.Rect.Center).Y <= HighestBubble * Screen.Height || room <= 0) return;
        StartBlocker(BubbleScrollTime);
        SR_Content.ScrollTo(Math.Min(1, SR_Content.Position + (BubbleScroll / room)), BubbleScrollTime).Ease(EEase.OutQuad);
    }

    /// <summary>Nothing can be pressed for a moment.</summary>
    public static void StartBlocker(float duration)
    {
        var blocker = TemporaryViewHelper.CreateTouchBlocker();
        blocker?.Invoke(CoroutineUtil.WaitForSeconds(duration), () => TemporaryViewHelper.CloseTouchBlocker(blocker));
    }

    /// <summary>Darkens all but the first talent.</summary>
    /// <returns>False when there is none to point at.</returns>
    public bool StartOnboardingStep1()
    {
        if (FirstTalentItem is not { } first) return false;
        SR_Content.IsInteractable = false;
        FocusOverlayHelper.Apply(first.SceneObject, GuideDim);
        SetTalentGuideParentToOrigin();
        RTF_TalentItemGuide.SceneObject.SetActive(true);
        return true;
    }

    public void EndOnboardingStep1()
    {
        FirstTalentItem?.SetInteractable(false);
        RTF_TalentItemGuide.SceneObject.SetActive(false);
    }

    public void EndOnboardingStep2()
    {
        // He may have been taken away before he bought anything.
        if (FocusOverlayHelper.IsTarget(FirstTalentItem?.SceneObject)) FocusOverlayHelper.Clear();
        SR_Content.IsInteractable = true;
        FirstTalentItem?.SetInteractable(true);
        RTF_TalentItemGuide.SceneObject.SetActive(false);
    }

    public void SetTalentGuideParent(RectTransform target) => RTF_TalentItemGuide.SetParent(target, keepWorldPlace: false);

    public void SetTalentGuideParentToOrigin()
    {
        if (FirstTalentItem is { } first) SetTalentGuideParent(first.ContentRTF);
    }

    /// <param name="needOnboarding">A guide has darkened the board.</param>
    /// <param name="talent">What was learned.</param>
    /// <param name="done">Called when it has gone.</param>
    public void ShowCompletePopupView(bool needOnboarding, Talent talent, Action done) =>
        CompletePopup.Show(talent, needOnboarding ? GuideOrder : null, done);

    /// <param name="effect">What bursts from a talent.</param>
    /// <param name="needOnboarding">A guide has darkened the board.</param>
    public void ShowCompleteEffect(ItemCompleteEffect effect, bool needOnboarding) =>
        effect.Show(Place, needOnboarding ? GuideOrder : null);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) _context.Close();
    }

    private float GetCompleteHeight(int talentCount) => _originCompletedBGHeight + (StageGroupView.ITEM_HEIGHT * talentCount);
}
