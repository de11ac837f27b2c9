using Engine;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Brings the player's snake from one end to the other.</summary>
public sealed class Obstacle_Bridge : CarryingObstacle
{
    /// <summary>Set by the template like the settings below.</summary>
    public Transform EnterTF { get; init; } = null!;

    public Transform ExitTF { get; init; } = null!;

    public float Width { get; init; } = 5;

    /// <summary>In seconds.</summary>
    public float CrossDuration { get; init; } = 0.5f;

    public float SwingSpeed { get; init; } = 1;

    public override EObstacleType Type => EObstacleType.Bridge;

    public void AddOnCross(Action onCross) => Done += onCross;

    public void RemoveOnCross(Action onCross) => Done -= onCross;

    protected override object CreateContext(Action done) =>
        new BridgeEnterContext(Width * Transform.WorldScale.X, EnterTF, ExitTF, CrossDuration, SwingSpeed, done);
}
