/*
 * Does arithmetic on whole-number vectors axis by axis. Divide and Remainder each keep one half of
 * what DivRem computes, and DivRem leaves the special divisors 0 and -1 to MathUtil, so the rules
 * for them live in one place.
 */
namespace Ostrel.Util;

/// <summary>The same on whole numbers. Dividing by 0 gives 0 and leaves the number as the remainder.</summary>
public static partial class VectorExtensions
{
    public static Vector2Int Multiply(this Vector2Int a, Vector2Int b) => new(a.X * b.X, a.Y * b.Y);

    public static Vector3Int Multiply(this Vector3Int a, Vector3Int b) => new(a.X * b.X, a.Y * b.Y, a.Z * b.Z);

    public static Vector2Int Divide(this Vector2Int a, Vector2Int b) => a.DivRem(b, out _);

    public static Vector3Int Divide(this Vector3Int a, Vector3Int b) => a.DivRem(b, out _);

    public static Vector2Int Remainder(this Vector2Int a, Vector2Int b)
    {
        a.DivRem(b, out var remainder);
        return remainder;
    }

    public static Vector3Int Remainder(this Vector3Int a, Vector3Int b)
    {
        a.DivRem(b, out var remainder);
        return remainder;
    }

    /// <summary>
    /// Quotients round towards zero and remainders take the sign of a: 7 by 2 gives 3 and 1, -7 by
    /// 2 gives -3 and -1.
    /// </summary>
    public static Vector2Int DivRem(this Vector2Int a, Vector2Int b, out Vector2Int remainder)
    {
        var quotient = new Vector2Int(MathUtil.DivRem(a.X, b.X, out int x), MathUtil.DivRem(a.Y, b.Y, out int y));
        remainder = new Vector2Int(x, y);
        return quotient;
    }

    public static Vector3Int DivRem(this Vector3Int a, Vector3Int b, out Vector3Int remainder)
    {
        var quotient = new Vector3Int(
            MathUtil.DivRem(a.X, b.X, out int x), MathUtil.DivRem(a.Y, b.Y, out int y), MathUtil.DivRem(a.Z, b.Z, out int z));
        remainder = new Vector3Int(x, y, z);
        return quotient;
    }

    /// <summary>
    /// Enough for comparing distances without a square root. The sum must fit an int, so a
    /// difference on one axis may be 46340 at most.
    /// </summary>
    public static int SqrDistance(this Vector2Int a, Vector2Int b) =>
        ((a.X - b.X) * (a.X - b.X)) + ((a.Y - b.Y) * (a.Y - b.Y));

    public static int SqrDistance(this Vector3Int a, Vector3Int b) =>
        ((a.X - b.X) * (a.X - b.X)) + ((a.Y - b.Y) * (a.Y - b.Y)) + ((a.Z - b.Z) * (a.Z - b.Z));

    /// <summary>
    /// Min is tested first and crossed bounds don't throw: with min 5 and max 3, 4 becomes 5 and 6
    /// becomes 3.
    /// </summary>
    public static Vector2Int Clamp(this Vector2Int v, Vector2Int min, Vector2Int max) =>
        new(MathUtil.Clamp(v.X, min.X, max.X), MathUtil.Clamp(v.Y, min.Y, max.Y));

    public static Vector3Int Clamp(this Vector3Int v, Vector3Int min, Vector3Int max) =>
        new(MathUtil.Clamp(v.X, min.X, max.X), MathUtil.Clamp(v.Y, min.Y, max.Y), MathUtil.Clamp(v.Z, min.Z, max.Z));
}
