using System.Numerics;
using Engine;

namespace Coilrun.Field;

/// <summary>Where boosts are offered in a match, so that a thumb that only wants to steer opens no video.</summary>
public static class BoostPlaceRules
{
    // It never comes down quite where it was.
    private const float ThumbRoom = 110;

    /// <param name="offers">Where they are.</param>
    /// <param name="thumbs">Where one was, and may come down again.</param>
    public static bool IsInTheWay(in Rect offers, ReadOnlySpan<Vector2> thumbs)
    {
        var near = offers.Grow(ThumbRoom);
        foreach (var thumb in thumbs)
            if (near.Contains(thumb)) return true;
        return false;
    }

    /// <summary>Raises offers from their lowest place as far as needed.</summary>
    /// <param name="highest">Where their upper edge ends at most.</param>
    /// <inheritdoc cref="IsInTheWay"/>
    public static Rect Raise(Rect offers, ReadOnlySpan<Vector2> thumbs, float highest)
    {
        // Above one thumb they may meet the other.
        for (int i = 0; i < 2 * thumbs.Length; i++)
        {
            var thumb = thumbs[i % thumbs.Length];
            if (IsInTheWay(offers, [thumb])) offers = offers with { Y = thumb.Y + ThumbRoom };
        }

        return offers with { Y = MathF.Min(offers.Y, highest - offers.Height) };
    }
}
