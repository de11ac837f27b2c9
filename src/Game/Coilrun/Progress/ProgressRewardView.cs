/*
 * Plays the scene in which a claim's boxes open, and pays nothing itself. Init hides what is to
 * appear later and starts Co_Present, which runs the steps in order: borrow the track, show the
 * title, open each group, give the track back, offer the button. Co_Open sends each reward to the
 * counter that GetPanel finds or makes for its kind. Only a press on BTN_Get calls the callback
 * from Init, and so leads to the payment.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Progress;

/// <summary>
/// Borrows the track and opens its boxes one by one. Their rewards fly into counters, and the player gets them when he leaves.
/// </summary>
public sealed class ProgressRewardView : ProgressRewardView_Base, IAutoPlayable
{
    private const string PATH_PANEL_VIEW = "Progress/ProgressRewardPanel";

    private const float Rise = 150; // of the counters, when the track has gone
    private const float BeginDelay = 0.75f; // seconds, as all below
    private const float GroundTime = 0.75f;
    private const float TitleTime = 0.25f;
    private const float TitleBounceTime = 0.2f;
    private const float FlashTime = 0.4f;
    private const float ScrollTime = 0.2f;
    private const float GroupDelay = 0.2f;
    private const float RewardDelay = 0.1f;
    private const float RiseTime = 0.3f;
    private const float ButtonTime = 0.5f;

    private static readonly Vector3 TitleBounce = new(1.2f);

    /// <summary>
    /// By kind of reward, made at first need. A null is kept as well, so a panel that failed to
    /// open isn't tried again.
    /// </summary>
    private readonly Dictionary<EGlobalRewardType, ProgressRewardPanel?> _panelDict = [];
    /// <summary>
    /// Kept here because the view may be destroyed in the middle of Co_Present, and touches would
    /// then stay blocked.
    /// </summary>
    private TouchBlocker? _blocker;
    private Action? _getReward;

    Button IAutoPlayable.NextButton => BTN_Get;

    private static AnimationCurvePreset Curves => AnimationCurveHelper.Preset;

    /// <param name="rewardableGroups">What is shown, in the order of the track.</param>
    /// <param name="progressView">The track.</param>
    /// <param name="originTF">Its home.</param>
    /// <param name="getReward">Called when the player has seen it all and takes it.</param>
    public void Init(
        IReadOnlyList<ProgressRewardGroup> rewardableGroups, ProgressView? progressView, Transform? originTF, Action getReward)
    {
        _getReward = getReward;
        // These must be set before the routine starts: it waits BeginDelay first, and the
        // template's look would show meanwhile.
        CVG_BG.Alpha = 0;
        BTN_Get.SceneObject.SetActive(false);
        PTC_Paper.Stop();
        TF_Title.LocalScale = new Vector3(0, 1, 0);
        IMG_Title_Mask.Color = Color.White.WithAlpha(0);
        StartRoutine(Co_Present(rewardableGroups, progressView, originTF));
    }

    public override void OnButtonEvent(Button button)
    {
        if (button != BTN_Get) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        TemporaryViewHelper.FadeAway(this);
        _getReward?.Invoke();
    }

    protected override void OnDestroyed() => TemporaryViewHelper.CloseTouchBlocker(_blocker);

    /// <summary>
    /// Null lets a reward be counted without feedback of its own.
    /// </summary>
    private static ESensoryFeedbackMoment? GetFeedback(EGlobalRewardType type) => type switch
    {
        EGlobalRewardType.Coin_Fixed or EGlobalRewardType.Coin_UpgradeBased or EGlobalRewardType.Coin_StageBased =>
            ESensoryFeedbackMoment.Progress_Get_Gold,
        EGlobalRewardType.Gem => ESensoryFeedbackMoment.Progress_Get_Gem,
        EGlobalRewardType.RandomSkin_Common or EGlobalRewardType.RandomSkin_Rare or EGlobalRewardType.RandomSkin_Epic
            or EGlobalRewardType.Skin_Slot => ESensoryFeedbackMoment.Progress_Get_Skin_Slot,
        _ => null,
    };

    /// <summary>
    /// Without a track the scene still plays: the counters fill, only the boxes are missing.
    /// </summary>
    private IEnumerator Co_Present(IReadOnlyList<ProgressRewardGroup> groups, ProgressView? track, Transform? originTF)
    {
        _blocker = TemporaryViewHelper.CreateTouchBlocker();
        yield return CoroutineUtil.WaitForSeconds(BeginDelay);
        if (track is not null) yield return CoroutineWaiter.Call(done => track.ReadyToReward(TF_Progress, done));
        yield return SimpleLerp.Co_LerpAlpha(CVG_BG, 0, 1, GroundTime, Curves.Linear);
        yield return Co_ShowTitle();
        foreach (var group in groups) yield return Co_Open(group, track);
        // The track goes home before the button is offered, so it is no longer borrowed when the
        // player can close this view.
        if (track is not null) yield return CoroutineWaiter.Call(done => track.FinishReward(originTF, done));
        TemporaryViewHelper.CloseTouchBlocker(_blocker);
        yield return Co_OfferRewards();
    }

    private IEnumerator Co_ShowTitle()
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Progress_Reward_View_Open);
        yield return SimpleLerp.Co_LerpScale(TF_Title, Curves.EaseOutBack, TitleTime);
        // Not waited for, so the bounce runs along with the flash below.
        StartRoutine(SimpleLerp.Co_BounceScale(TF_Title, TitleBounce, Curves.EaseInOut, TitleBounceTime));
        yield return SimpleLerp.Co_LerpColor(IMG_Title_Mask, Color.White.WithAlpha(0), Color.White, FlashTime, Curves.EaseCycle);
        // Clears the mask whatever value the curve ended on.
        IMG_Title_Mask.Color = Color.White.WithAlpha(0);
    }

    /// <summary>
    /// A group with two rewards takes 0.2 + 2 × 0.1 + 0.2 = 0.6 seconds. One whose rewards were all
    /// paid by an interrupted claim has an empty list: its box may still open, but nothing flies.
    /// </summary>
    private IEnumerator Co_Open(ProgressRewardGroup group, ProgressView? track)
    {
        track?.Scroll(group.Index, ScrollTime);
        if (track?.TryOpenReward(group.Index) == true) yield return CoroutineUtil.WaitForSeconds(GroupDelay);
        foreach (var reward in group.InstList)
        {
            if (GetPanel(reward.RewardType) is { } panel)
            {
                if (GetFeedback(reward.RewardType) is { } feedback) SensoryFeedbackManager.DoFeedback(feedback);
                // Without a button to fly from, the panel gets null and still counts the value.
                panel.Absorb(track?.TryGetButton(group.Index)?.Transform, reward.Value);
            }

            yield return CoroutineUtil.WaitForSeconds(RewardDelay);
        }

        yield return CoroutineUtil.WaitForSeconds(GroupDelay);
    }

    private IEnumerator Co_OfferRewards()
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Progress_Reward_View_Realign_After);
        PTC_Paper.Restart();
        // Read now, so that the counters rise by 150 from wherever they stand.
        var place = RTF_SR.AnchoredPosition;
        yield return SimpleLerp.Co_LerpAnchoredPosition(RTF_SR, place, place + new Vector2(0, Rise), Curves.EaseIn, RiseTime);
        BTN_Get.SceneObject.SetActive(true);
        // Flat at first, so that it unfolds in height.
        BTN_Get.Transform.LocalScale = new Vector3(1, 0, 1);
        BTN_Get.ScaleTo(1, ButtonTime).Ease(EEase.OutBack);
    }

    private ProgressRewardPanel? GetPanel(EGlobalRewardType type)
    {
        // Two rewards of one kind, 100 and 50, share a counter that ends at 150. Coin_Fixed and
        // Coin_StageBased are different keys and get one each.
        if (_panelDict.TryGetValue(type, out var panel)) return panel;
        panel = ObjectUtil.OpenView<ProgressRewardPanel>(PATH_PANEL_VIEW, RTF_Layout);
        panel?.Init(ProgressUtil.GetGlobalRewardIcon(type));
        _panelDict.Add(type, panel);
        return panel;
    }
}
