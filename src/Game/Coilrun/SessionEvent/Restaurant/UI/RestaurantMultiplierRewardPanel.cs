using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>Shows on the reward screen what the match did to the multiplier, and the multiplier to the points of the match.</summary>
public sealed class RestaurantMultiplierRewardPanel : RestaurantMultiplierRewardPanel_Base
{
    private const float BeforeMove = 0.4f; // seconds, like what follows
    private const float MoveTime = 0.8f;

    private Action? _onClickGuideButton;

    /// <summary>Set by the template like what follows.</summary>
    public MultiplierLadder Ladder { get; init; } = null!;

    public Countdown Time { get; init; } = null!;

    public void SetView(RestaurantMultiplierContext context)
    {
        _onClickGuideButton = context.ShowGuide;
        ((RectTransform)Transform).AnchoredPosition = Vector2.Zero;
        Time.Begin(context.GetRemainingLiveTime);
        Ladder.Init(context.MultiplierDatas);
        int step = context.ActiveIndex;
        // Who is on the last step may have been there before.
        if (step > 0 && step < context.MultiplierDatas.Count - 1)
        {
            Ladder.Show(step - 1);
            Write(context.OncePlayScore);
            StartRoutine(Co_BonusUp(context));
            return;
        }

        Ladder.Show(step);
        Write(context.GetScore(step));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClickGuideButton?.Invoke();
    }

    private IEnumerator Co_BonusUp(RestaurantMultiplierContext context)
    {
        int step = context.ActiveIndex;
        yield return CoroutineUtil.WaitForSeconds(BeforeMove);
        Ladder.MoveTo(step, MoveTime).Ease(EEase.InQuart);
        Tween.Count(context.GetScore(step - 1), context.GetScore(step), MoveTime, Write).Ease(EEase.InQuart).TiedTo(this);
        yield return CoroutineUtil.WaitForSeconds(MoveTime / 2);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.RestaurantEvent_Multiplier_Increase);
        yield return CoroutineUtil.WaitForSeconds(MoveTime / 2);
        Ladder.Reach(step);
        Ladder.Pop();
    }

    private void Write(long score) => TMP_EXScore.Value = $"{score}";
}
