/*
 * Draws one day of the week and plays its taking. SetView derives the whole look from a DayUIModel
 * and keeps the claim callback, which a press on the button then calls. The press changes no state
 * of the day: whoever holds the callback decides what follows, and StartReceiveSequence plays the
 * change to the received look.
 */
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.Attendance.UI;

/// <summary>One of the first six days: a part of the snake.</summary>
public sealed class DailyNormalRewardUI : DailyNormalRewardUI_Base, IDayCell
{
    private const string ANI_IDLE = "Idle";
    private const string ANI_READY = "Ready";
    private const float CompleteTime = 0.15f; // seconds

    private Action? _onClaim;

    /// <summary>Set by the template like what follows.</summary>
    public RewardUI Reward { get; init; } = null!;

    public SurfaceStyle OriginBackground { get; init; } = null!;

    /// <summary>The ground of the day that can be taken now.</summary>
    public SurfaceStyle ReceiveBackground { get; init; } = null!;

    /// <summary>Holds the name of the day.</summary>
    public Row Chip { get; init; } = null!;

    public SurfaceStyle OriginChip { get; init; } = null!;

    public SurfaceStyle ReceiveChip { get; init; } = null!;

    /// <summary>Lets that day breathe, and turns the light behind it.</summary>
    public Animator Animator { get; init; } = null!;

    public Vector3 RewardUIPoint => Reward.RewardPoint;

    void IDayCell.SetView(DayUIModel day, RewardPiles piles, Action onClaim, Action<RewardUI> showInfo)
    {
        _onClaim = onClaim;
        TMP_Day.ShowDay(day);
        IMG_CompleteBg.Color = Color.White;
        IMG_CompleteBg.SceneObject.SetActive(day.IsReceived);
        IMG_Check.SceneObject.SetActive(day.IsReceived);
        GO_SpecialDeco.SetActive(day.IsSpecial && !day.IsReceived);
        IMG_RedDot.SceneObject.SetActive(day.IsSpecial && !day.IsReceived);
        CLS_StateBG.GO_Self.SetActive(day.IsNext);
        Animator.Play(day.IsClaimable ? ANI_READY : ANI_IDLE);
        IMG_Background.Surface = day.IsClaimable ? ReceiveBackground : OriginBackground;
        Chip.Surface = day.IsClaimable ? ReceiveChip : OriginChip;
        BTN_Claim.SceneObject.SetActive(day.IsClaimable);
        // A day can be next and claimable at once. Then the button takes the place of this label,
        // while the light behind the day stays on.
        TMP_NEXT.SceneObject.SetActive(day.IsNext && !day.IsClaimable);
        // Each call of Next counts, so cells that share the piles must be set in the order of the
        // days: the third reward of coins asks for coin picture 3. On a claimable day the reward
        // gets no callback and can't be pressed itself.
        if (day.Rewards is [var reward, ..]) Reward.SetView(reward, piles.Next(reward.RewardType), day.IsClaimable ? null : showInfo);
    }

    void IDayCell.StartReceiveSequence(Action doneCallback)
    {
        // The stamp comes down over its neighbours.
        Transform.SetAsLastSibling();
        Animator.Play(ANI_IDLE);
        IMG_Background.Surface = OriginBackground;
        // Clear before it is switched on, or the full cover would show at once instead of fading
        // in.
        IMG_CompleteBg.Color = Color.White.WithAlpha(0);
        IMG_CompleteBg.SceneObject.SetActive(true);
        Reward.Fade(CompleteTime);
        // The reward dims while the cover comes in; the stamp waits for the cover, and
        // doneCallback for the stamp.
        IMG_CompleteBg.FadeTo(1, CompleteTime).OnDone(() => StampShow.Press(IMG_Check, doneCallback));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // Hidden before the callback runs, so that a second press can't claim again. SetView
        // brings it back if the day is still claimable.
        BTN_Claim.SceneObject.SetActive(false);
        _onClaim?.Invoke();
    }
}
