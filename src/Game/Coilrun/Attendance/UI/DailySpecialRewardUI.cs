/*
 * Draws the day with several rewards and plays its taking, behind the same IDayCell calls as the
 * other days. SetView puts the state of the day on the cell and stores the claim callback, which
 * the button calls. StartReceiveSequence then takes the cell from its claimable look to the
 * covered and stamped one, without reading the model again.
 */
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.Attendance.UI;

/// <summary>The seventh day with its two rewards: the treasure that the snake's head has found.</summary>
public sealed class DailySpecialRewardUI : DailySpecialRewardUI_Base, IDayCell
{
    private const float CompleteTime = 0.15f; // seconds
    private const float CompleteAlpha = 0.7f;

    private Action? _onClaim;

    /// <summary>Set by the template like what follows.</summary>
    public IReadOnlyList<RewardUI> Rewards { get; init; } = [];

    /// <summary>Turn the lights behind the rewards.</summary>
    public IReadOnlyList<Animator> HaloAnimators { get; init; } = [];

    public SurfaceStyle OriginBackground { get; init; } = null!;

    /// <summary>When it can be taken.</summary>
    public SurfaceStyle ReceiveBackground { get; init; } = null!;

    public Vector3 RewardUIPoint => Transform.Position;

    void IDayCell.SetView(DayUIModel day, RewardPiles piles, Action onClaim, Action<RewardUI> showInfo)
    {
        _onClaim = onClaim;
        TMP_Day.ShowDay(day);
        Paint(day.IsClaimable);
        // Sets the end value of the fade in StartReceiveSequence, so a day drawn as received looks
        // like one just stamped.
        IMG_CompleteBg.Color = Color.White.WithAlpha(CompleteAlpha);
        IMG_CompleteBg.SceneObject.SetActive(day.IsReceived);
        IMG_Check.SceneObject.SetActive(day.IsReceived);
        IMG_Check_1.SceneObject.SetActive(day.IsReceived);
        GO_Mask.SetActive(!day.IsReceived);
        foreach (var light in LIST_CLS_StateBG) light.GO_Self.SetActive(day.IsNext);
        // Speed 0 freezes the lights where they stand; they turn while the day is claimable.
        foreach (var animator in HaloAnimators) animator.Speed = day.IsClaimable ? 1 : 0;
        BTN_Claim.SceneObject.SetActive(day.IsClaimable);
        // Stops at the shorter list. Every reward takes its own step in the piles, so two of coins
        // on this day get two successive pictures.
        for (int i = 0; i < Rewards.Count && i < day.Rewards.Count; i++)
            Rewards[i].SetView(day.Rewards[i], piles.Next(day.Rewards[i].RewardType), day.IsClaimable ? null : showInfo);
    }

    void IDayCell.StartReceiveSequence(Action doneCallback)
    {
        Transform.SetAsLastSibling();
        Paint(isClaimable: false);
        GO_Mask.SetActive(false);
        IMG_CompleteBg.Color = Color.White.WithAlpha(0);
        IMG_CompleteBg.SceneObject.SetActive(true);
        // The stamps come one after the other, and doneCallback waits for the second.
        IMG_CompleteBg.FadeTo(CompleteAlpha, CompleteTime).OnDone(() =>
            StampShow.Press(IMG_Check, () => StampShow.Press(IMG_Check_1, doneCallback)));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // Gone before the callback runs, so one showing can't be claimed twice.
        BTN_Claim.SceneObject.SetActive(false);
        _onClaim?.Invoke();
    }

    private void Paint(bool isClaimable)
    {
        IMG_Bg.Surface = isClaimable ? ReceiveBackground : OriginBackground;
        // Follows the surface just set, so the two lines must keep their order. A paint without a
        // light leaves the gradation white.
        IMG_Gradation.Color = IMG_Bg.Surface.Paint.Light ?? Color.White;
    }
}
