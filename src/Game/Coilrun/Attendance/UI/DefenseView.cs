/*
 * Shows the rewards of the next day at stake and plays a scene around them before it lets the
 * player choose. SetView fills the rewards and starts Co_Show, which hides the parts, brings them
 * in one by one, and starts Co_Hit beside itself for the blow on the shield. The buttons come at
 * the end, and a press is handed to one of the two callbacks from SetView. Closing the view and
 * keeping the week are left to those callbacks.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Util;

namespace Coilrun.Attendance.UI;

/// <summary>A missed day strikes the gift that comes next, and a shield holds: a video keeps the week.</summary>
public sealed class DefenseView : DefenseView_Base, IAutoPlayable
{
    private const float PopTime = 0.3f; // seconds, as all below
    private const float Pause = 0.1f;
    private const float StrikeTime = 0.2f;
    private const float PulseTime = 0.15f;
    private const float HitTime = 0.2f;
    private const float LightPause = 0.3f;
    private const float HitScale = 2;
    private const float PulseScale = 1.4f;

    private static readonly Vector3 Struck = new(0, 0, -80);

    private Action? _onClickDefence;
    private Action? _onClickClose;

    /// <summary>Set by the template like what follows.</summary>
    public IReadOnlyList<RewardUI> RewardUIs { get; init; } = [];

    public CanvasGroup InfoText { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    /// <summary>
    /// Read anew at each use, so it follows what SetView switched on; unused places get no tween
    /// and no bubble.
    /// </summary>
    private IEnumerable<RewardUI> ShownRewards => RewardUIs.Where(static reward => reward.IsActiveAndEnabled);

    /// <param name="model">Its next day is at stake.</param>
    /// <param name="onClickDefence">He wants to watch a video for it.</param>
    /// <param name="onClickClose">He lets the week go.</param>
    public void SetView(AttendanceModel model, Action onClickDefence, Action onClickClose)
    {
        (_onClickDefence, _onClickClose) = (onClickDefence, onClickClose);
        int day = model.WeeklyReceiveDay;
        // A day without rewards gives an empty list, and the loop below then hides all places.
        var rows = model.WeeklyPanelModel.GetRewards(day) ?? [];
        var piles = new RewardPiles();
        for (int i = 0; i < RewardUIs.Count; i++)
        {
            RewardUIs[i].SceneObject.SetActive(i < rows.Count);
            if (i >= rows.Count) continue;
            // The state is fixed, not read from the model: the gift shows at full strength with
            // its amount. Without a callback it can't be pressed, as Co_Show opens its bubble
            // unasked.
            var reward = new RewardUIModel(ERewardState.CanReceived, rows[i].RewardType, rows[i].reward_value, day);
            RewardUIs[i].SetView(reward, piles.Next(reward.RewardType), null);
        }

        // A lone reward moves to its anchor, as no second one stands beside it.
        if (rows.Count == 1) RewardUIs[0].Rect.AnchoredPosition = Vector2.Zero;
        // Comes after the places are switched on or off, because the routine asks which of them
        // are active.
        StartRoutine(Co_Show());
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_DefenseRV) _onClickDefence?.Invoke();
        else if (button == BTN_Close) _onClickClose?.Invoke();
    }

    private static Tween Pop(Component part, EEase ease = EEase.OutBack) => part.ScaleTo(1, PopTime).Ease(ease);

    private IEnumerator Co_Show()
    {
        Hide();
        yield return Pop(RTF_Bg);
        // Not waited for: the rewards grow together with the gradation, and the wait for that one
        // covers them too.
        foreach (var reward in ShownRewards) Pop(reward);
        yield return Pop(IMG_Gradation_1);
        yield return CoroutineUtil.WaitForSeconds(Pause);
        RTF_Hammer.SceneObject.SetActive(true);
        // Two yoyo legs, there and back, so the hammer is at rest again before the shield appears.
        yield return RTF_Hammer.TurnTo(Struck, StrikeTime).Ease(EEase.InOutSine).Loop(ELoop.Yoyo, 2);
        yield return CoroutineUtil.WaitForSeconds(Pause);
        yield return Pop(GO_Shield.Transform);
        // Runs alongside. The blow takes about 0.2 + 0.2 + 0.1 = 0.5 seconds, and the lights start
        // after 0.3, while its mark is still fading.
        StartRoutine(Co_Hit());
        yield return CoroutineUtil.WaitForSeconds(LightPause);
        Pop(IMG_Halo, EEase.OutExpo);
        yield return Pop(GO_Deco.Transform);
        yield return CoroutineUtil.WaitForSeconds(LightPause);
        yield return Pop(IMG_HotDeal);
        yield return CoroutineUtil.WaitForSeconds(Pause);
        // The choice comes last, so that it can't be made in the middle of the scene.
        BTN_Close.SpringUp();
        Pop(BTN_DefenseRV);
        InfoText.FadeTo(1, PopTime);
        foreach (var reward in ShownRewards) reward.ShowInfoPopup();
    }

    private void Hide()
    {
        RTF_Hammer.SceneObject.SetActive(false);
        BTN_Close.SceneObject.SetActive(false);
        InfoText.Alpha = 0;
        // What Pop brings in later shrinks to nothing but stays active, as Pop changes the scale
        // alone. A new part that pops belongs in this list, or it stands there from the start.
        Component[] parts =
            [IMG_Gradation_1, BTN_DefenseRV, GO_Deco.Transform, RTF_Bg, IMG_Halo, GO_Shield.Transform, IMG_HotDeal, IMG_HammerHit, .. RewardUIs];
        foreach (var part in parts) part.Transform.LocalScale = Vector3.Zero;
    }

    // The hammer comes down once more, and this time on the shield.
    private IEnumerator Co_Hit()
    {
        // Hammer and shield are not waited for, so both move while the mark of the hit grows.
        RTF_Hammer.TurnTo(Struck, PulseTime).Ease(EEase.InOutSine).Loop(ELoop.Yoyo, 2);
        GO_Shield.Transform.ScaleTo(PulseScale, PulseTime).Ease(EEase.OutExpo).Loop(ELoop.Yoyo, 2);
        PTC_Hit.Play();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Achievement_Stamp_Sound);
        yield return IMG_HammerHit.ScaleTo(HitScale, HitTime).Ease(EEase.OutBack);
        yield return IMG_HammerHit.FadeTo(0, HitTime).Ease(EEase.InSine);
        yield return CoroutineUtil.WaitForSeconds(Pause);
        // Must come after the waits above, or the hammer would vanish in the middle of its swing.
        RTF_Hammer.SceneObject.SetActive(false);
    }
}
