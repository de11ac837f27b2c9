using Coilrun.GlobalReward;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Achievement;

/// <summary>The next reward for points. It hops when it can be taken, and before that it tells what it is.</summary>
public sealed class AchievementRewardButton : AchievementRewardButton_Base
{
    private const float BUBBLE_ANIMATION_DURATION = 0.3f; // seconds
    private const float BubbleStay = 1;

    private Action? _claim;
    private AchievementTrackFace? _track;

    /// <summary>Moves the reward. Set by the template.</summary>
    public Animator Hop { get; init; } = null!;

    /// <param name="claim">Takes it, and all others that the points reach.</param>
    public void Init(Action claim)
    {
        _claim = claim;
        GO_Bubble.SetActive(false);
    }

    public void Refresh(AchievementTrackFace track)
    {
        bool hopped = _track is { CanClaim: true };
        _track = track;
        IMG_Reward.Picture = GlobalRewardUtil.GetThumbnailByType(track.Reward.RewardType, track.Reward.reward_value);
        IMG_GradationCircle.SceneObject.SetActive(track.CanClaim);
        IMG_RewardBg.SceneObject.SetActive(track.CanClaim);
        IMG_Bg.SceneObject.SetActive(!track.CanClaim);
        IMG_Check.SceneObject.SetActive(track.IsAllClaimed);
        if (hopped != track.CanClaim) Hop.Play(track.CanClaim ? "Bounce" : "Idle");
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (_track is { CanClaim: true }) _claim?.Invoke();
        else if (_track is { } track) ShowBubble(track.Reward.RewardType);
    }

    protected override void OnEnabled()
    {
        // An animator that was hidden has forgotten what it did.
        if (_track is { CanClaim: true }) Hop.Play("Bounce");
    }

    protected override void OnDisabled()
    {
        GO_Bubble.Transform.StopTweens();
        GO_Bubble.SetActive(false);
    }

    private void ShowBubble(EGlobalRewardType type)
    {
        if (GO_Bubble.ActiveSelf) return;
        TMP_RewardType.Locale = GlobalRewardUtil.GetName(type);
        GO_Bubble.SetActive(true);
        var bubble = GO_Bubble.Transform;
        bubble.LocalScale = default;
        bubble.ScaleTo(1, BUBBLE_ANIMATION_DURATION).Ease(EEase.OutBack);
        bubble.ScaleTo(0, BUBBLE_ANIMATION_DURATION).Ease(EEase.InBack).Delay(BUBBLE_ANIMATION_DURATION + BubbleStay)
            .OnDone(() => GO_Bubble.SetActive(false));
    }
}
