using System.Numerics;
using Coilrun.Snake;
using Engine;
using Engine.Contacts;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>One wall of the arena: it decides how a head bounces off.</summary>
public sealed class FieldWall : BehaviourBase
{
    public EWallReflectionType ReflectionType { get; set; } = EWallReflectionType.Refraction;

    /// <summary>Set by the template.</summary>
    public Collider? Collider { get; set; }

    /// <summary>Snakes take no notice of it.</summary>
    public bool IsInvisible { get; set; }

    /// <summary>Points from the wall into the arena. Walls stand turned so that this is their own +z.</summary>
    private Vector3 Inward => Transform.Forward;

    public Quaternion GetReflectionRotation(Vector3 headPos, Vector3 headForward) => ReflectionType switch
    {
        EWallReflectionType.Opposite => Space.Look(-headForward),
        EWallReflectionType.Refraction => Refract(headPos, headForward),
        EWallReflectionType.ToOrigin => Space.Look(-headPos),
        _ => throw new InvalidOperationException($"Invalid reflection type: {ReflectionType}"),
    };

    private Quaternion Refract(Vector3 headPos, Vector3 forward)
    {
        var point = Collider?.ClosestPoint(headPos) ?? Transform.Position;
        var normal = Space.Normalize(point - headPos);
        var turned = SteeringRules.Mirror(forward, normal);
        // A head in or behind the wall has no way towards it: only what leads out is turned round.
        if (Vector3.Dot(normal, Inward) > -0.01f)
            turned = Vector3.Dot(forward, Inward) < 0 ? SteeringRules.Mirror(forward, Inward) : forward;
        return Space.Look(turned with { Y = 0 });
    }
}
