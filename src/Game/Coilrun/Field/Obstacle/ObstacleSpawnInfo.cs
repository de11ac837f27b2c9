using System.Numerics;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>A place in a group for an obstacle of one kind and size.</summary>
public sealed class ObstacleSpawnInfo : Component
{
    public EObstacleType Type { get; init; } = EObstacleType.Wall;

    /// <summary>Its footprint, as in <see cref="ObstacleBase.Size"/>.</summary>
    public Vector2 Size { get; init; } = Vector2.One;

    public Transform TF => Transform;
}
