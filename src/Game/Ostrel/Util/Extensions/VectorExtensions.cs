using System.Numerics;
using Engine;

namespace Ostrel.Util;

/// <summary>Vectors component by component, and points on curves.</summary>
public static partial class VectorExtensions
{
    public static Vector2 Multiply(this Vector2 a, Vector2 b) => a * b;

    public static Vector3 Multiply(this Vector3 a, Vector3 b) => a * b;

    public static Vector4 Multiply(this Vector4 a, Vector4 b) => a * b;

    public static Vector2 Divide(this Vector2 a, Vector2 b) => a / b;

    public static Vector3 Divide(this Vector3 a, Vector3 b) => a / b;

    public static Vector4 Divide(this Vector4 a, Vector4 b) => a / b;

    public static Vector2 Remainder(this Vector2 a, Vector2 b) => new(a.X % b.X, a.Y % b.Y);

    public static Vector3 Remainder(this Vector3 a, Vector3 b) => new(a.X % b.X, a.Y % b.Y, a.Z % b.Z);

    public static Vector4 Remainder(this Vector4 a, Vector4 b) => new(a.X % b.X, a.Y % b.Y, a.Z % b.Z, a.W % b.W);

    public static float SqrDistance(this Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b);

    public static float SqrDistance(this Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b);

    public static float SqrDistance(this Vector4 a, Vector4 b) => Vector4.DistanceSquared(a, b);

    /// <summary>The point at t on the curve that leaves p0 towards p1 and comes to p2 from there; t may leave 0 to 1.</summary>
    public static Vector2 CalcBezier(this Vector2 p0, Vector2 p1, Vector2 p2, float t)
    {
        float rest = 1 - t;
        return rest * rest * p0 + 2 * rest * t * p1 + t * t * p2;
    }

    public static Vector3 CalcBezier(this Vector3 p0, Vector3 p1, Vector3 p2, float t)
    {
        float rest = 1 - t;
        return rest * rest * p0 + 2 * rest * t * p1 + t * t * p2;
    }

    /// <summary>The point on the curve that leaves p0 towards p1 and comes to p3 from p2.</summary>
    public static Vector2 CalcBezier(this Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t)
    {
        float rest = 1 - t;
        return rest * rest * rest * p0 + 3 * rest * rest * t * p1 + 3 * rest * t * t * p2 + t * t * t * p3;
    }

    public static Vector3 CalcBezier(this Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        float rest = 1 - t;
        return rest * rest * rest * p0 + 3 * rest * rest * t * p1 + 3 * rest * t * t * p2 + t * t * t * p3;
    }

    public static Vector2 Clamp(this Vector2 v, Vector2 min, Vector2 max) => Vector2.Clamp(v, min, max);

    public static Vector3 Clamp(this Vector3 v, Vector3 min, Vector3 max) => Vector3.Clamp(v, min, max);

    public static Vector4 Clamp(this Vector4 v, Vector4 min, Vector4 max) => Vector4.Clamp(v, min, max);

    public static Vector2 Clamp01(this Vector2 v) => Vector2.Clamp(v, Vector2.Zero, Vector2.One);

    public static Vector3 Clamp01(this Vector3 v) => Vector3.Clamp(v, Vector3.Zero, Vector3.One);

    public static Vector4 Clamp01(this Vector4 v) => Vector4.Clamp(v, Vector4.Zero, Vector4.One);

    public static Vector2 Lerp(this Vector2 a, Vector2 b, float t) => Vector2.Lerp(a, b, Math.Clamp(t, 0, 1));

    public static Vector3 Lerp(this Vector3 a, Vector3 b, float t) => Vector3.Lerp(a, b, Math.Clamp(t, 0, 1));

    public static Vector4 Lerp(this Vector4 a, Vector4 b, float t) => Vector4.Lerp(a, b, Math.Clamp(t, 0, 1));

    /// <summary>Any number of a range that is given by its ends; content writes it as "0.8 1.2".</summary>
    public static float Draw(this Vector2 range) => Host.Current.Chance.Range(range.X, range.Y);
}
