/*
 * Reads numbers and booleans from text by the Try methods of the platform, so bad input gives the
 * caller's fallback instead of an exception. Whole numbers of each width share one generic method,
 * whose type follows from the fallback; float and double have their own, as they must also turn
 * away what isn't finite. The list conversions of this class build on these methods with the
 * default fallbacks.
 */
using System.Globalization;
using System.Numerics;

namespace Ostrel.Util;

/// <summary>Texts to numbers, with a fallback for what doesn't fit. Nothing here ever fails.</summary>
public static partial class CollectionExtensions
{
    private const NumberStyles Decimals = NumberStyles.Float;

    private static readonly CultureInfo Dotted = CultureInfo.InvariantCulture;

    /// <summary>
    /// Takes "true" and "false" in any case; "1" or "yes" gives the fallback.
    /// </summary>
    public static bool BoolValue(this string? text, bool fallback = false) =>
        bool.TryParse(text, out bool value) ? value : fallback;

    public static sbyte SbyteValue(this string? text, sbyte fallback = 0) => Whole(text, fallback);

    /// <summary>
    /// Out of range counts as unreadable and isn't cut: "300" and "-1" both give the fallback.
    /// </summary>
    public static byte ByteValue(this string? text, byte fallback = 0) => Whole(text, fallback);

    public static short ShortValue(this string? text, short fallback = 0) => Whole(text, fallback);

    public static ushort UshortValue(this string? text, ushort fallback = 0) => Whole(text, fallback);

    public static int IntValue(this string? text, int fallback = 0) => Whole(text, fallback);

    public static uint UintValue(this string? text, uint fallback = 0) => Whole(text, fallback);

    public static long LongValue(this string? text, long fallback = 0) => Whole(text, fallback);

    public static ulong UlongValue(this string? text, ulong fallback = 0) => Whole(text, fallback);

    /// <summary>
    /// Reads a dot as the decimal sign whatever the player's culture, and allows exponents but no
    /// thousands separators: "1.5" is read, "1,5" falls back. The check for finite values also
    /// turns away "NaN" and "Infinity".
    /// </summary>
    public static float FloatValue(this string? text, float fallback = 0) =>
        float.TryParse(text, Decimals, Dotted, out float value) && float.IsFinite(value) ? value : fallback;

    public static double DoubleValue(this string? text, double fallback = 0) =>
        double.TryParse(text, Decimals, Dotted, out double value) && double.IsFinite(value) ? value : fallback;

    private static T Whole<T>(string? text, T fallback)
        where T : IBinaryInteger<T> => T.TryParse(text, NumberStyles.Integer, null, out var value) ? value : fallback;
}
