/*
 * Runs the warning beside the offer of another life: ladder, red bar and points stand at the step
 * for the boss, the bar flashes, all three fall to step 0, and it starts over. Init fills the
 * panel and starts Co_Warn, which loops without end and in each round waits for Co_Fall. The
 * ladder, the bar and the counted points move side by side in a fall, so Release has to stop each
 * of them besides the routines.
 */
using System.Collections;
using Coilrun.Util;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>Shows what the match would be worth at the boss, and again and again how that is lost without another life.</summary>
public sealed class RestaurantMultiplierRevivePanel : RestaurantMultiplierRevivePanel_Base
{
    private const float FlashTime = 0.25f; // seconds, like what follows
    private const float FallTimeOfStep = 0.3f;
    private const float BarShare = 0.8f; // of the fall
    private const int Flashes = 3;

    private Action? _onClickGuideButton;
    /// <summary>
    /// Kept so that Release can stop the count; each fall puts its own tween here.
    /// </summary>
    private Tween? _fallingScore;

    /// <summary>Set by the template like what follows.</summary>
    public MultiplierLadder Ladder { get; init; } = null!;

    public Countdown Time { get; init; } = null!;

    /// <summary>Of the red bar, when it doesn't flash and when it does.</summary>
    public Paint CalmPaint { get; init; } = null!;

    public Paint WarningPaint { get; init; } = null!;

    /// <summary>How the marker and the points fall.</summary>
    public Curve DownCurve { get; init; } = null!;

    public Curve RedBarCurve { get; init; } = null!;

    public void Init(RestaurantMultiplierContext context)
    {
        _onClickGuideButton = context.ShowGuide;
        Time.Begin(context.GetRemainingLiveTime);
        Ladder.Init(context.MultiplierDatas);
        // One step above the present one, but held at the last: with five multipliers, index 2
        // gives 3 and index 4 stays 4.
        int step = Math.Min(context.ActiveIndex + 1, context.MultiplierDatas.Count - 1);
        // From step 0 there is nothing to lose, so the bar is hidden.
        SLD_RedBar.SceneObject.SetActive(step > 0);
        ShowAtBoss(context, step);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.RestaurantEvent_Revive_Ground_Open);
        StartRoutine(Co_Warn(context, step));
    }

    /// <summary>The player has chosen: nothing warns him any more.</summary>
    public void Release()
    {
        StopRoutines();
        _fallingScore?.Stop();
        SLD_RedBar.StopTweens();
        Ladder.Stop();
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClickGuideButton?.Invoke();
    }

    private void ShowAtBoss(RestaurantMultiplierContext context, int step)
    {
        Ladder.Show(step);
        SLD_RedBar.Value = Ladder.Share;
        Write(context.GetScore(step));
    }

    private IEnumerator Co_Warn(RestaurantMultiplierContext context, int step)
    {
        while (true)
        {
            SLD_RedBar.Paint = CalmPaint;
            yield return CoroutineUtil.WaitForSeconds(FlashTime);
            // Puts back what the last fall has moved, after a calm pause at the bottom.
            ShowAtBoss(context, step);
            for (int i = 0; i < Flashes; i++)
            {
                SLD_RedBar.Paint = CalmPaint;
                // The first flash skips this wait, as the calm pause before the loop stands for
                // it. Up to the fall a round takes six waits of 0.25, or 1.5 seconds.
                if (i > 0) yield return CoroutineUtil.WaitForSeconds(FlashTime);
                SLD_RedBar.Paint = WarningPaint;
                SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.RestaurantEvent_Revive_Ground_Multiplier_Decrease);
                yield return CoroutineUtil.WaitForSeconds(FlashTime);
            }

            yield return Co_Fall(context, step);
        }
    }

    private IEnumerator Co_Fall(RestaurantMultiplierContext context, int step)
    {
        // One beat for each step and one to end on: from step 3 it is 4 * 0.3 = 1.2 seconds, of
        // which the bar takes 0.96.
        float time = (step + 1) * FallTimeOfStep;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.RestaurantEvent_Revive_Ground_Fail_After_Multiplier_Decrease);
        Ladder.MoveTo(0, time).Ease(DownCurve);
        SLD_RedBar.SlideTo(0, time * BarShare).Ease(RedBarCurve);
        _fallingScore = Tween.Count(context.GetScore(step), context.GetScore(0), time, Write).Ease(DownCurve).TiedTo(this);
        while (true)
        {
            yield return CoroutineUtil.WaitForSeconds(FallTimeOfStep);
            // Counts down a copy, so Co_Warn keeps its step for the next round. From 3 it reaches
            // 2, 1 and 0, and the fourth wait leaves the loop when the tweens are due to end.
            if (--step < 0) break;
            Ladder.Reach(step);
            Ladder.Bounce();
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.RestaurantEvent_Revive_Ground_Roulette_Bounce);
        }
    }

    private void Write(long score) => TMP_EXScore.Value = $"{score}";
}
