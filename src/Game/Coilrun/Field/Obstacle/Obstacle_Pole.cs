using Engine;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Makes the player's snake wind itself up, and throws it off at the top.</summary>
public sealed class Obstacle_Pole : CarryingObstacle
{
    /// <summary>At the top. Set by the template like the settings below.</summary>
    public Transform ExitTF { get; init; } = null!;

    public float Radius { get; init; } = 1;

    /// <summary>In seconds.</summary>
    public float Duration { get; init; } = 2;

    public int RotationCount { get; init; } = 2;

    public override EObstacleType Type => EObstacleType.Pole;

    public void AddOnClimb(Action onClimb) => Done += onClimb;

    public void RemoveOnClimb(Action onClimb) => Done -= onClimb;

    protected override object CreateContext(Action done) => new PoleEnterContext(
        Transform.Position, ExitTF.Position, Radius * Transform.WorldScale.X, Duration, RotationCount, done);
}
