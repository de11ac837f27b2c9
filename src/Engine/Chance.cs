using System.Numerics;

namespace Engine;

/// <summary>The one source of chance. The same seed gives the same draws on every machine.</summary>
public sealed class Chance
{
    public readonly record struct Snapshot(uint A, uint B, uint C, uint D);

    private uint _a, _b, _c, _d;

    public Chance(int seed) => Seed(seed);

    /// <summary>Where the generator stands; setting it repeats the draws that followed.</summary>
    public Snapshot State
    {
        get => new(_a, _b, _c, _d);
        set => (_a, _b, _c, _d) = value == default ? new Snapshot(1, 2, 3, 4) : value;
    }

    /// <summary>0 to 1, both included.</summary>
    public float Value => (Next() >> 8) * (1f / 0xFFFFFF);

    /// <summary>From <paramref name="low"/> up to, but without, <paramref name="high"/>.</summary>
    public int Range(int low, int high)
    {
        if (low == high) return low;
        if (low > high) (low, high) = (high + 1, low + 1);
        return (int)(low + (long)((ulong)Next() * (ulong)((long)high - low) >> 32));
    }

    /// <summary>From <paramref name="low"/> to <paramref name="high"/>, both included.</summary>
    public float Range(float low, float high) => Math.Clamp(low + (high - low) * Value, Math.Min(low, high), Math.Max(low, high));

    public void Seed(int seed)
    {
        // Spread the seed over the whole state: neighbouring seeds must not give alike runs.
        ulong s = (uint)seed;
        _a = Spread(ref s);
        _b = Spread(ref s);
        _c = Spread(ref s);
        _d = Spread(ref s) | 1;
    }

    private static uint Spread(ref ulong state)
    {
        state += 0x9E3779B97F4A7C15;
        ulong z = (state ^ (state >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return (uint)(z >> 32);
    }

    private uint Next()
    {
        uint result = BitOperations.RotateLeft(_b * 5, 7) * 9;
        uint t = _b << 9;
        _c ^= _a;
        _d ^= _b;
        _b ^= _c;
        _a ^= _d;
        _c ^= t;
        _d = BitOperations.RotateLeft(_d, 11);
        return result;
    }
}
