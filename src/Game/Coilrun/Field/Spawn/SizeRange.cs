using System.Numerics;
using Engine;

namespace Coilrun.Field;

/// <summary>Sizes between two bounds; content writes them as "0.8 1.2".</summary>
internal static class SizeRange
{
    public static float Draw(this Vector2 range) => Host.Current.Chance.Range(range.X, range.Y);
}
