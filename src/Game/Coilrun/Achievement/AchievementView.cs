/*
 * Runs the page that lists the achievements and carries out claims with their animations. Init
 * builds one panel for each group and calls Show, which reads all faces anew, sorts the panels and
 * reports the new ones as seen. A claim runs as a routine behind a touch blocker: stamp, pay,
 * count up the points, then slide the panels to their new places. Point rewards go through
 * ClaimPoints, which redraws the page when the player has seen them. Hiding can cut a routine off
 * at any point, so OnDisabled restores the layout and the touches.
 */
using System.Collections;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Achievement;

/// <summary>The page of achievements: the track of points, and below it what the player can get points for.</summary>
public sealed class AchievementView : AchievementView_Base
{
    private const string PATH_ACHIEVEMENT_PANEL = "Achievement/AchievementPanel";
    private const string PATH_POINT = "Icons/star";
    /// <summary>
    /// Limits the show and not the claim: panels beyond the fourth are paid as well, but get no
    /// stamp, no flight and no slide to the side.
    /// </summary>
    private const int MAX_ANIMATE_PANEL_COUNT = 4;
    /// <summary>
    /// A step that gives 100 points sends 30 stars, while the track still counts all 100.
    /// </summary>
    private const int MostStars = 30;
    private const float SLIDE_DISTANCE = 720;
    private const float DURATION_OUT = 0.3f; // seconds, like those below
    private const float DURATION_SHIFT = 0.4f;
    private const float DURATION_IN = 0.3f;
    private const float ScrollTime = 0.3f;
    private const float CLAIM_ANIMATION_DELAY = 0.8f;
    private const float BeforeSorting = 0.5f;

    /// <summary>
    /// Kept in the order in which the panels are shown, so the first ones taken from it are the
    /// topmost.
    /// </summary>
    private readonly List<AchievementPanel> _achievementPanels = [];
    private AchievementViewContext _context = null!; // by Init
    private Action? _close;
    private Action<bool>? _refreshTabRedDot;
    /// <summary>
    /// Its presence is the only sign that a claim is running; see IsBusy.
    /// </summary>
    private TouchBlocker? _touchBlocker;

    /// <summary>Lets the points fly into the track. Set by the template.</summary>
    public CurrencyEffector CurrencyEffector { get; init; } = null!;

    public AchievementRewardPanel PointTrack { get; init; } = null!;

    private bool IsBusy => !_touchBlocker.IsGone();

    /// <param name="close">Leaves the screen for another one.</param>
    /// <param name="refreshTabRedDot">Told whether something can be taken.</param>
    public void Init(AchievementViewContext context, Action close, Action<bool> refreshTabRedDot)
    {
        (_context, _close, _refreshTabRedDot) = (context, close, refreshTabRedDot);
        CurrencyEffector.Init();
        PointTrack.Init(context.GetTrack, ClaimPoints);
        BTN_Cheat.SceneObject.SetActive(context.AddPointsCheat is not null);
        foreach (int group in context.Groups)
        {
            // Stops at the first panel that can't be opened; the page goes on with those it has.
            if (ObjectUtil.OpenView<AchievementPanel>(PATH_ACHIEVEMENT_PANEL, VLG_LayoutGroup.Transform) is not { } panel) break;
            panel.Init(Claim, GoTo, context.SetCountCheat is null ? null : Finish_Cheat);
            // Needed before Show, as RefreshAll finds each panel's group through the face it
            // already has.
            panel.Refresh(context.GetFace(group));
            _achievementPanels.Add(panel);
        }

        Show();
    }

    /// <summary>
    /// The faces are read before OnSeen is called, so the dots of new achievements stay until the
    /// next refresh, although they already count as seen.
    /// </summary>
    public void Show()
    {
        SceneObject.SetActive(true);
        _context.OnOpened();
        RefreshAll();
        Sort();
        // What has just opened is new once.
        foreach (var panel in _achievementPanels.Where(static panel => panel.Face.IsNew)) _context.OnSeen(panel.Face.Row.EventType);
    }

    public void Hide() => SceneObject.SetActive(false);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_ClaimAll) ClaimAllRewards();
        else if (button == BTN_Cheat) AddPoints_Cheat();
    }

    // Whatever still moved has ended where it was going, and the next visit shows how things stand.
    protected override void OnDisabled()
    {
        CurrencyEffector.HideAllParticle();
        foreach (var panel in _achievementPanels) panel.StopTweens();
        // Co_Slide switches the layout off and reaches the line that switches it on again only at
        // its end. If the page is hidden in between, the panels would no longer be arranged.
        VLG_LayoutGroup.Enabled = true;
        // Without this a claim that was cut off would leave the blocker in place, and the player
        // couldn't tap anything.
        Unblock();
    }

    private void RefreshAll()
    {
        foreach (var panel in _achievementPanels) panel.Refresh(_context.GetFace(panel.Face.Row.group_id));
        PointTrack.RefreshProgress();
        GO_Guide.SetActive(_context.GetTrack() is { Points: 0 });
        GO_ClaimAll.SetActive(_achievementPanels.Exists(IsClaimable));
        _refreshTabRedDot?.Invoke(_context.HasClaimable());
    }

    private static bool IsClaimable(AchievementPanel panel) => panel.Face.State == EAchievementPanelState.Claimable;

    private void Sort()
    {
        // The list is made before the clearing, because the sorting is lazy and would otherwise
        // read the emptied panels.
        var sorted = AchievementRules.Sort(_achievementPanels, static panel => panel.Face).ToList();
        _achievementPanels.Clear();
        _achievementPanels.AddRange(sorted);
        // Each panel goes to the end in turn, which leaves them all in sorted order.
        foreach (var panel in sorted) panel.Transform.SetAsLastSibling();
    }

    private void GoTo(ETargetViewType target)
    {
        _context.ShortCut(target);
        _close?.Invoke();
    }

    private void Claim(AchievementPanel panel)
    {
        if (!IsBusy) StartRoutine(Co_Claim([panel]));
    }

    private void ClaimAllRewards()
    {
        // FindAll gives a list of its own, so sorting the panels later doesn't disturb the claim
        // that is running.
        if (!IsBusy && _achievementPanels.FindAll(IsClaimable) is { Count: > 0 } panels) StartRoutine(Co_ClaimAll(panels));
    }

    private IEnumerator Co_ClaimAll(List<AchievementPanel> panels)
    {
        // Covers the scrolling as well. Co_Claim finds the page busy, keeps this blocker, and
        // removes it when it is done.
        Block();
        yield return SR_Content.ScrollTo(1, ScrollTime).Ease(EEase.InOutQuad);
        yield return Co_Claim(panels);
        // Asked only now, since the steps just claimed may have brought the points that the next
        // reward needs.
        if (_context.GetTrack() is { CanClaim: true }) ClaimPoints();
    }

    // Stamped, paid, and moved to where they belong then. Beyond the first few nobody could follow.
    private IEnumerator Co_Claim(List<AchievementPanel> panels)
    {
        Block();
        var stamped = panels.Take(MAX_ANIMATE_PANEL_COUNT).ToList();
        // Counts all panels and not just the stamped ones: six with 10 points each give 60, though
        // only four are animated.
        int points = panels.Sum(static panel => panel.Face.Row.reward_achv_point);
        foreach (var panel in stamped) panel.PlayClaimAnimation();
        foreach (var panel in panels)
        {
            bool isStamped = stamped.Contains(panel);
            // The face still holds the claimed step here, because no panel is refreshed until
            // Co_Slide.
            _context.ClaimListReward(panel.Face.Row, panel.RewardPosition, isStamped);
            if (isStamped) Absorb(panel);
            // Each one waits for the disk.
            if (panels.Count > 1) yield return null;
        }

        yield return CoroutineUtil.WaitForSeconds(CLAIM_ANIMATION_DELAY);
        PointTrack.AddPointsEffect(points);
        yield return CoroutineUtil.WaitForSeconds(BeforeSorting);
        yield return Co_Slide(stamped);
        Unblock();
    }

    private void Absorb(AchievementPanel panel) => CurrencyEffector.Play(
        Host.Content.Get<Picture>(PATH_POINT), new(40), Math.Min(panel.Face.Row.reward_achv_point, MostStars), null, null, panel.PointsTF);

    // The claimed ones leave to the right, the others close up, and they come back from the left as what they are now.
    private IEnumerator Co_Slide(List<AchievementPanel> claimed)
    {
        // The old places must be noted before the refresh and the sorting change them.
        var before = _achievementPanels.ToDictionary(static panel => panel, static panel => panel.Rect.AnchoredPosition);
        RefreshAll();
        Sort();
        // Forces the new arrangement at once, so that the places below can be read in the same
        // frame.
        VLG_LayoutGroup.Place.Rebuild();
        var after = _achievementPanels.ToDictionary(static panel => panel, static panel => panel.Rect.AnchoredPosition);
        // An active layout would pull the panels back to their final places while they move.
        VLG_LayoutGroup.Enabled = false;
        foreach (var (panel, place) in before) panel.Rect.AnchoredPosition = place;
        // RefreshAll has already given these panels their next step, so the stamped look is put
        // back over it until they have left.
        foreach (var panel in claimed) panel.ShowStamped();
        foreach (var panel in claimed) panel.Rect.AnchorXTo(before[panel].X + SLIDE_DISTANCE, DURATION_OUT).Ease(EEase.OutQuad);
        yield return CoroutineUtil.WaitForSeconds(DURATION_OUT);
        foreach (var panel in _achievementPanels.Except(claimed)) panel.Rect.AnchorTo(after[panel], DURATION_SHIFT).Ease(EEase.OutQuad);
        yield return CoroutineUtil.WaitForSeconds(DURATION_SHIFT);
        foreach (var panel in claimed)
        {
            // Ends the stamped look while the panel is out at the side. The face is already the
            // new one, so it needn't be fetched again.
            panel.Refresh(panel.Face);
            panel.Rect.AnchoredPosition = after[panel] with { X = after[panel].X - SLIDE_DISTANCE };
            panel.Rect.AnchorTo(after[panel], DURATION_IN).Ease(EEase.OutQuad);
        }

        yield return CoroutineUtil.WaitForSeconds(DURATION_IN);
        // The panels now stand where the layout would put them, so switching it on moves nothing.
        VLG_LayoutGroup.Enabled = true;
    }

    private void ClaimPoints() => _context.ClaimPointRewards(previousStep =>
    {
        // The player may have left the page while the rewards were shown. They are paid by then,
        // and the next visit draws the result.
        if (this.IsGone() || !IsActiveAndEnabled) return;
        RefreshAll();
        PointTrack.PlayProgressAnimation(previousStep);
    });

    private void AddPoints_Cheat()
    {
        const int Points = 1000;
        _context.AddPointsCheat?.Invoke(Points);
        PointTrack.AddPointsEffect(Points);
        RefreshAll();
    }

    private void Finish_Cheat(AchievementPanel panel)
    {
        var row = panel.Face.Row;
        _context.SetCountCheat?.Invoke(row.EventType, row.condition_value);
        // Only the state is replaced, so the text and the bar keep the old count until the next
        // full refresh.
        panel.Refresh(panel.Face with { State = EAchievementPanelState.Claimable });
        GO_ClaimAll.SetActive(true);
    }

    private void Block()
    {
        // A second blocker would overwrite the reference to the first, which could then no longer
        // be closed.
        if (!IsBusy) _touchBlocker = TemporaryViewHelper.CreateTouchBlocker();
    }

    private void Unblock()
    {
        TemporaryViewHelper.CloseTouchBlocker(_touchBlocker);
        _touchBlocker = null;
    }
}
