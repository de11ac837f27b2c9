/*
 * Draws the track of points and animates it when points are added or a reward is taken.
 * RefreshProgress shows the current standing at once, while AddPointsEffect and
 * PlayProgressAnimation fetch the track and pass a movement to Animate. Co_Animate sets
 * _isPointAnimating around that movement, which holds off refreshes, and then refreshes once
 * itself. All ways of drawing end in Fill, which places the bar's end and the head together.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Coilrun.Util;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Achievement;

/// <summary>The track of points: a snake that crawls to the next reward.</summary>
public sealed class AchievementRewardPanel : AchievementRewardPanel_Base
{
    private const float POINT_ANIMATION_DURATION = 1; // seconds
    /// <summary>
    /// Of an interval of 0.4 s the flip takes 0.3 s, and the number can be read for the other 0.1
    /// s.
    /// </summary>
    private const float PartOfFlip = 0.75f; // the rest of each step's time it stands still
    private const float RoomOfHead = 36; // at each end of the bar
    private const float GrownScale = 1.2f;
    private const float GrowTime = 0.12f;

    private Func<AchievementTrackFace?>? _getTrack;
    /// <summary>
    /// While it is set, RefreshProgress does nothing. It has to be cleared on every way out of a
    /// movement, or the track would stay as it is for good.
    /// </summary>
    private bool _isPointAnimating;

    /// <summary>Set by the template.</summary>
    public AchievementRewardButton RewardButton { get; init; } = null!;

    /// <param name="getTrack">Where the player stands.</param>
    /// <param name="claim">Takes what his points reach.</param>
    public void Init(Func<AchievementTrackFace?> getTrack, Action claim)
    {
        _getTrack = getTrack;
        RewardButton.Init(claim);
        RefreshProgress();
    }

    /// <summary>Shows where he stands, at once. While it moves, the end of that does.</summary>
    public void RefreshProgress()
    {
        // The page refreshes everything half a second after it starts the count, which runs for a
        // whole one. Without this check the bar would jump to its end.
        if (_isPointAnimating || _getTrack?.Invoke() is not { } track) return;
        ShowPoints(track, track.Points);
        // Once the last reward is taken the points still reach its need, so that case is excluded
        // here.
        bool isFull = track.Points >= track.Reward.need_point && !track.IsAllClaimed;
        IMG_Complete.SceneObject.SetActive(isFull);
        IMG_Progress.SceneObject.SetActive(!isFull);
        TMP_Step.Localize(LocaleKey.ACHV_STEP, track.Reward.step);
        RewardButton.Refresh(track);
    }

    /// <summary>Counts up what the player has just got.</summary>
    public void AddPointsEffect(int points)
    {
        if (points > 0 && _getTrack?.Invoke() is { } track) Animate(Co_AddPoints(track, points));
    }

    /// <summary>Crawls from the step before to the new one.</summary>
    public void PlayProgressAnimation(int previousStep)
    {
        if (_getTrack?.Invoke() is { } track) Animate(Co_GoOn(track, previousStep));
    }

    // Hiding ends all that moves, and the next visit begins with how things stand.
    protected override void OnDisabled()
    {
        // A routine that is ended by hiding doesn't get to the line that clears this, so it is
        // done here.
        _isPointAnimating = false;
        TMP_Step.StopTweens();
        // The flip may have been cut off at a height of 0, which would leave the number invisible.
        TMP_Step.Transform.LocalScale = Vector3.One;
    }

    protected override void OnEnabled() => RefreshProgress();

    private void Animate(IEnumerator movement)
    {
        // A hidden track starts nothing; OnEnabled draws the new standing when it is shown again.
        if (!IsActiveAndEnabled) return;
        StopRoutines();
        StartRoutine(Co_Animate(movement));
    }

    private IEnumerator Co_Animate(IEnumerator movement)
    {
        _isPointAnimating = true;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Mission_Reward_Curtain_Open);
        yield return movement;
        // Has to be cleared before the refresh, which would otherwise return at once.
        _isPointAnimating = false;
        RefreshProgress();
    }

    private IEnumerator Co_AddPoints(AchievementTrackFace track, int points)
    {
        IMG_Head.ScaleTo(GrownScale, GrowTime).Loop(ELoop.Yoyo, 6);
        // The track already includes the new points, so the count begins that much lower: with 120
        // points of which 20 are new it runs from 100 to 120.
        yield return Tween.Number(track.Points - points, track.Points, POINT_ANIMATION_DURATION, shown => ShowPoints(track, shown))
            .Ease(EEase.InOutQuad).TiedTo(this);
    }

    private IEnumerator Co_GoOn(AchievementTrackFace track, int previousStep)
    {
        IMG_Complete.SceneObject.SetActive(false);
        IMG_Progress.SceneObject.SetActive(true);
        StartRoutine(Co_FlipStep(previousStep, track.Reward.step));
        yield return Tween.Number(0, 1, POINT_ANIMATION_DURATION, share =>
        {
            float counted = track.PreviousNeed + (share * (track.Points - track.PreviousNeed));
            ShowPoints(track, counted);
            // Overrides the fill that ShowPoints has just set, so that the bar grows from empty.
            // With 200 points between needs of 100 and 300, the text runs from 100 to 200 and the
            // bar from 0 to 0.625.
            Fill(share * AchievementRules.GetBarShare(track.Points, track.PreviousNeed, track.Reward.need_point));
        }).Ease(EEase.InQuad).TiedTo(this);
    }

    // Past each step in between.
    private IEnumerator Co_FlipStep(int previousStep, int step)
    {
        // From step 2 to 4 the interval is 1/3 s and the flip 0.25 s. The added 1 keeps the
        // divisor from being 0 when the step hasn't changed; the loop then doesn't run at all.
        float interval = 1f / (step - previousStep + 1), flip = PartOfFlip * interval;
        for (int next = previousStep + 1; next <= step; next++)
        {
            yield return TMP_Step.ScaleTo(new Vector3(1, 0, 1), flip / 2).Ease(EEase.InQuad);
            // The text changes while its height is 0, so the player doesn't see it switch.
            TMP_Step.Localize(LocaleKey.ACHV_STEP, next);
            yield return TMP_Step.ScaleTo(1, flip / 2).Ease(EEase.OutQuad);
            if (next < step) yield return CoroutineUtil.WaitForSeconds(interval - flip);
        }
    }

    private void ShowPoints(AchievementTrackFace track, float points)
    {
        TMP_ProgressCount.Value = string.Create(
            CultureInfo.InvariantCulture, $"{MathF.Round(points):0} / <color=#CFE4FF>{track.Reward.need_point}</color>");
        Fill(AchievementRules.GetBarShare(points, track.PreviousNeed, track.Reward.need_point));
    }

    private void Fill(float share)
    {
        // On a bar 400 wide the head goes from 36 to 364, and the fill from 0.09 to 0.91. Both
        // come from the same value, so the fill ends where the head is.
        float width = IMG_ProgressBG.Place.Width, head = float.Lerp(RoomOfHead, width - RoomOfHead, share);
        IMG_Progress.Amount = head / width;
        IMG_Head.Place.AnchoredPosition = IMG_Head.Place.AnchoredPosition with { X = head };
    }
}
