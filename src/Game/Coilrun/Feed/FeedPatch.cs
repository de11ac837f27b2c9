using System.Numerics;

namespace Coilrun.Feed;

/// <summary>A square of ground on which one kind of feed grows, or none: mixed at random it would look like confetti.</summary>
public readonly record struct FeedPatch
{
    private const float SmallestSide = 12; // world units
    private const float SmallestFeed = 1.1f;
    private const int BareOneIn = 3;

    private readonly uint _number;

    /// <param name="place">On the ground.</param>
    /// <param name="feedSize">Larger feed grows on larger patches, for then the camera is further away.</param>
    public FeedPatch(Vector3 place, float feedSize)
    {
        float side = SmallestSide * MathF.Pow(2, MathF.Max(MathF.Floor(MathF.Log2(feedSize / SmallestFeed)), 0));
        _number = Hash((int)MathF.Floor(place.X / side), (int)MathF.Floor(place.Z / side));
    }

    /// <summary>Left without feed, so that snakes have room.</summary>
    public bool IsBare => _number % BareOneIn == 0;

    /// <summary>Which of so many kinds grows here.</summary>
    public int KindOf(int count) => (int)(_number / BareOneIn % count);

    // The same in every run, which the system's own isn't.
    private static uint Hash(int x, int z) => (uint)unchecked((((x * 73856093) ^ (z * 19349663)) * 83492791) >> 8);
}
