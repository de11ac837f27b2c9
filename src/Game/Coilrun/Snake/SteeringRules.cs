using System.Numerics;
using Engine;

namespace Coilrun.Snake;

/// <summary>Where a head turns to. Directions lie flat on the ground.</summary>
public static class SteeringRules
{
    /// <summary>The heading of a joystick: up is ahead, right is to the right. None for a joystick at rest.</summary>
    public static Quaternion? Heading(Vector2 joystick) =>
        joystick.LengthSquared() < 1e-10f ? null : Space.FromEuler(0, MathF.Atan2(joystick.X, joystick.Y) / Space.Degree, 0);

    /// <summary>Towards what can be eaten, away from a head that is as strong or stronger.</summary>
    public static Vector3 TowardsOrAway(Vector3 head, Vector3 target, bool isThreat)
    {
        var way = Space.Normalize(new Vector3(target.X - head.X, 0, target.Z - head.Z));
        return isThreat ? -way : way;
    }

    /// <summary>A heading that leaves the arena, mirrored at the side that it would cross.</summary>
    /// <param name="from">Inside.</param>
    /// <param name="to">Outside.</param>
    public static Vector3 TurnBack(Vector3 forward, Vector3 from, Vector3 to, Func<Vector3, bool, bool> isInside) => new(
        isInside(to with { Z = from.Z }, false) ? forward.X : -forward.X,
        forward.Y,
        isInside(to with { X = from.X }, false) ? forward.Z : -forward.Z);

    /// <summary>Mirrored at something that lies in the direction <paramref name="normal"/>.</summary>
    public static Vector3 Mirror(Vector3 forward, Vector3 normal) => forward - 2 * Vector3.Dot(forward, normal) * normal;
}
