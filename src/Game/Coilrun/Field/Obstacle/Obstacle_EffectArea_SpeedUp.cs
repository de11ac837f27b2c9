/*
 * Speeds snakes up by supplying the kind, state and feedback that the base area works with; all
 * behaviour and state live there.
 */
using Coilrun.Util;
using Ostrel.Statics;

namespace Coilrun.Field;

public sealed class Obstacle_EffectArea_SpeedUp : Obstacle_EffectArea
{
    public override EObstacleType Type => EObstacleType.EffectArea_SpeedUp;

    public override ESnakeState State => ESnakeState.Speed_Up;

    protected override ESensoryFeedbackMoment EnterFeedback => ESensoryFeedbackMoment.Obstacle_Speed_Up_Enter;

    protected override ESensoryFeedbackMoment StayFeedback => ESensoryFeedbackMoment.Obstacle_Speed_Up_Stay;

    /// <summary>
    /// In seconds; a paused turn skips its feedback, then waits this long again.
    /// </summary>
    protected override float StayInterval => 1;
}
