/*
 * Slows snakes by filling in the values that the base area reads when heads enter, stay and leave;
 * it holds no state or logic.
 */
using Coilrun.Util;
using Ostrel.Statics;

namespace Coilrun.Field;

public sealed class Obstacle_EffectArea_SpeedDown : Obstacle_EffectArea
{
    public override EObstacleType Type => EObstacleType.EffectArea_SpeedDown;

    public override ESnakeState State => ESnakeState.Speed_Down;

    protected override ESensoryFeedbackMoment EnterFeedback => ESensoryFeedbackMoment.Obstacle_Speed_Down_Enter;

    protected override ESensoryFeedbackMoment StayFeedback => ESensoryFeedbackMoment.Obstacle_Speed_Down_Stay;

    /// <summary>
    /// Waited between two stay feedbacks, until the player leaves or dies.
    /// </summary>
    protected override float StayInterval => 1.08f;
}
