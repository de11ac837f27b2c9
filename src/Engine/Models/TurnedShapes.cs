using System.Numerics;

namespace Engine.Models;

/// <summary>Shapes turned round the y axis.</summary>
internal static class TurnedShapes
{
    private const float OnAxis = 0.001f;

    private static readonly float[] ConeProfile = [0, 1, 0.16f, 0.97f, 0.3f, 0.84f, 1, 0];
    private static readonly float[] CapsuleProfile = [0, 1, 0.6f, 0.86f, 1, 0.5f, 1, -0.5f, 0.6f, -0.86f, 0, -1];

    /// <summary>Stands on its base of radius 1, with a blunt tip at height 1.</summary>
    public static Surface Cone(int segments) => Lathe(ConeProfile, segments);

    public static Surface Capsule(int segments) => Lathe(CapsuleProfile, segments);

    /// <summary>A profile of radius and height pairs, from the top down.</summary>
    public static Surface Lathe(float[] profile, int segments)
    {
        int count = profile.Length / 2;
        Vector2 Corner(int i)
        {
            i = Math.Clamp(i, 0, count - 1);
            return new Vector2(profile[2 * i], profile[2 * i + 1]);
        }

        return Surface.Grid(count, segments, isClosed: true, (ring, segment) =>
        {
            var corner = Corner(ring);
            var along = Corner(ring + 1) - Corner(ring - 1);
            var slope = Space.Normalize(new Vector2(-along.Y, along.X));
            if (corner.X < OnAxis && ring == 0) slope = Vector2.UnitY;
            if (corner.X < OnAxis && ring == count - 1) slope = -Vector2.UnitY;
            float around = segment * MathF.Tau / segments;
            return (
                new Vector3(corner.X * MathF.Sin(around), corner.Y, corner.X * MathF.Cos(around)),
                new Vector3(slope.X * MathF.Sin(around), slope.Y, slope.X * MathF.Cos(around)));
        });
    }

    /// <summary>A ring of radius 1; less than 360 degrees leave it open like a horseshoe.</summary>
    public static Surface Ring(float tube, int segments, int sides, float arc) =>
        Surface.Grid(segments + 1, sides, isClosed: true, (segment, side) =>
        {
            float around = segment * arc / segments * Space.Degree, roll = side * MathF.Tau / sides;
            var outward = new Vector3(MathF.Cos(around), 0, MathF.Sin(around));
            var normal = outward * MathF.Cos(roll) + Vector3.UnitY * MathF.Sin(roll);
            return (outward + normal * tube, normal);
        });
}
