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

    /// <summary>
    /// Mirrored at something that lies in the direction <paramref name="normal"/>, or above or below it: whoever bumps into a snake on
    /// a bridge stays on the ground.
    /// </summary>
    public static Vector3 Mirror(Vector3 forward, Vector3 normal)
    {
        normal = Space.Normalize(normal with { Y = 0 });
        return forward - (2 * Vector3.Dot(forward, normal) * normal);
    }

    /// <summary>Past something solid, on the side to which the heading leans, and out of corners.</summary>
    /// <param name="forward">The heading.</param>
    /// <param name="away">From the nearest point of all that is in the way, one unit for each.</param>
    public static Vector3 Along(Vector3 forward, Vector3 away)
    {
        const float Distance = 0.3f; // to one thing; between several it leads back
        float count = away.Length();
        away = Space.Normalize(away with { Y = 0 });
        var side = Space.Normalize(forward - (Vector3.Dot(forward, away) * away));
        // Straight at it, one side is as good as the other.
        if (side == Vector3.Zero) side = new Vector3(away.Z, 0, -away.X);
        return side + (away * (count > 1.1f ? 1 : Distance));
    }

    /// <summary>Turns towards a heading, but no further than so many degrees.</summary>
    public static Quaternion Turn(Quaternion from, Quaternion to, float mostDegrees)
    {
        float angle = 2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(from, to)), 0, 1)) / Space.Degree;
        return angle <= mostDegrees ? to : Quaternion.Slerp(from, to, mostDegrees / angle);
    }
}
