using System.Numerics;

namespace Ostrel.Util;

public static class MathUtil
{
    public const double PI_HALF = 1.5707963267948966;

    public const double TAU = 6.283185307179586;

    /// <summary>The golden ratio.</summary>
    public const double PHI = 1.618033988749895;

    public const double SQRT2 = 1.4142135623730951;

    // Closer than this, two numbers count as equal.
    private const float Nearness = 1e-6f;

    public static bool IsOdd<T>(T n)
        where T : IBinaryInteger<T> => T.IsOddInteger(n);

    public static T Clamp<T>(T value, T min, T max)
        where T : INumber<T> => value < min ? min : value > max ? max : value;

    public static double Clamp01(double value) => Clamp(value, 0, 1);

    public static int Lerp(int a, int b, double t) => (int)(a + ((double)b - a) * Clamp01(t));

    public static long Lerp(long a, long b, double t) => (long)(a + ((double)b - a) * Clamp01(t));

    public static double Lerp(double a, double b, double t) => a + (b - a) * Clamp01(t);

    public static double Repeat(double t, double length) => Clamp(t - Math.Floor(t / length) * length, 0, length);

    public static double PingPong(double t, double length) => length - Math.Abs(Repeat(t, length * 2) - length);

    public static int Repeat(int point, int length, bool isMirror) => (int)Repeat((long)point, length, isMirror);

    public static long Repeat(long point, long length, bool isMirror) =>
        (long)(isMirror ? PingPong(point, length) : Repeat((double)point, length));

    /// <summary>Whole quotient and remainder. By 0 it gives 0 and leaves the number.</summary>
    public static T DivRem<T>(T a, T b, out T remainder)
        where T : IBinaryInteger<T>
    {
        if (T.IsZero(b))
        {
            remainder = a;
            return T.Zero;
        }

        // The smallest number has no positive twin: dividing it by -1 would fail.
        if (T.IsNegative(b) && b == -T.One)
        {
            remainder = T.Zero;
            return unchecked(T.Zero - a);
        }

        remainder = a % b;
        return a / b;
    }

    /// <summary>The quotient rounded down, and what is left of the number.</summary>
    public static double DivRem(double a, double b, out double remainder)
    {
        double quotient = Math.Floor(a / b);
        remainder = a - quotient * b;
        return quotient;
    }

    public static float DivRem(float a, float b, out float remainder)
    {
        float quotient = MathF.Floor(a / b);
        remainder = a - quotient * b;
        return quotient;
    }

    public static float SqrDistance(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b);

    public static Vector3 Calc_Bezier(Vector3 start, Vector3 middle, Vector3 end, float factor) =>
        start.CalcBezier(middle, end, factor);

    /// <summary>How far a number has come from a to b, 0 to 1.</summary>
    public static float Calc_Percent_Between_A_and_B(float a, float b, float factor)
    {
        if (IsNear(a, b)) return factor < a ? 0 : 1;
        return Math.Clamp((factor - a) / (b - a), 0, 1);
    }

    /// <summary>The value between two others at the place that a number has between a and b.</summary>
    public static float Lerp_Percent_Between_A_and_B(float a, float b, float factor, float aValue, float bValue) =>
        aValue + (bValue - aValue) * Calc_Percent_Between_A_and_B(a, b, factor);

    public static int PowInt(int value, int pow)
    {
        int result = 1;
        for (; pow > 0; pow--) result = unchecked(result * value);
        return result;
    }

    private static bool IsNear(float a, float b) =>
        Math.Abs(b - a) < Math.Max(Nearness * Math.Max(Math.Abs(a), Math.Abs(b)), float.Epsilon * 8);
}
