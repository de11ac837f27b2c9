using System.Numerics;
using Coilrun.Field;
using Coilrun.Util;
using Engine;
using Engine.Contacts;

namespace Coilrun.Snake;

/// <summary>How the player steers, and what turns his snake away: then he can't steer for a moment.</summary>
public sealed partial class PlayerSnake
{
    private const float WALL_WAIT = 0.4f; // seconds without steering
    private const float WALL_WAIT_AGAIN = 1;
    private const float REFLECT_WAIT = 0.2f;
    private const float OBSTACLE_WAIT = 0.2f;
    private const float OBSTACLE_WAIT_AGAIN = 0.6f;
    private const int MostBumps = 2;

    private double _controlBackAt; // game time
    private int _bumpsInARow; // into obstacles, without time to steer in between

    private bool HasControl => !_passageBehavior.HoldsHead && Host.Clock.Time >= _controlBackAt;

    /// <summary>Heads where the stick points; up on the screen is +z.</summary>
    public void UpdateDirection(Vector2 dir)
    {
        if (HasControl && !IsPaused && SteeringRules.Heading(dir) is { } heading) SetHeadRotation(heading);
    }

    public override void OnHeadEnterWall(Collider my, Collider other)
    {
        if (_passageBehavior.HoldsHead || other.Get<FieldWall>() is not { IsInvisible: false } wall) return;
        if (HasControl)
        {
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Collision_Effect);
            ShowCrash(HeadPosition, force: true);
            SetHeadRotation(wall.GetReflectionRotation(HeadPosition, Head.Transform.Forward));
            LoseControl(WALL_WAIT);
            return;
        }

        // Still bouncing, as in a corner: only the middle leads out.
        var inward = -HeadPosition with { Y = 0 };
        if (Space.Normalize(inward) != Vector3.Zero) SetHeadRotation(Space.Look(inward));
        LoseControl(WALL_WAIT_AGAIN);
    }

    public override void Reflect(Vector3 pos)
    {
        if (!HasControl) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Collision_Effect);
        var way = SteeringRules.Mirror(Head.Transform.Forward, Space.Normalize(HeadPosition - pos)) with { Y = 0 };
        if (Space.Normalize(way) != Vector3.Zero) SetHeadRotation(Space.Look(way));
        LoseControl(REFLECT_WAIT);
    }

    protected override void OnHeadEnterObstacleWall(object? argument)
    {
        if (argument is not Collider obstacle || _passageBehavior.HoldsHead) return;
        var point = obstacle.ClosestPoint(HeadPosition);
        var away = Space.Normalize(new Vector3(HeadPosition.X - point.X, HeadPosition.Y, HeadPosition.Z - point.Z));
        bool isFirst = HasControl;
        if (isFirst)
        {
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Collision_Effect);
            ShowCrash(HeadPosition, force: true);
        }

        // Inside of it every point is the closest: out where it came from.
        if (away == Vector3.Zero) away = -Head.Transform.Forward;
        // Thrown to and fro between two of them, it would never get away but sideways.
        _bumpsInARow = isFirst ? 1 : _bumpsInARow + 1;
        SetHeadRotation(Space.Look(_bumpsInARow <= MostBumps ? away : SteeringRules.Along(Head.Transform.Forward, away)));
        LoseControl(isFirst ? OBSTACLE_WAIT : OBSTACLE_WAIT_AGAIN);
    }

    private void RegainControl() => _controlBackAt = 0;

    // A moment, not a routine: those end with a start or a death, and the player would never steer again.
    private void LoseControl(float seconds) => _controlBackAt = Host.Clock.Time + seconds;
}
