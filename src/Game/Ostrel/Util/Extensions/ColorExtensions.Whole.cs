/*
 * Carries the colour operations over to byte channels by way of the float versions. Each colour is
 * widened to floats that still run from 0 to 255, computed there and cut back to bytes, so the
 * formulas exist only once. Only the complement is computed on the bytes directly, since the float
 * version subtracts from 1. Where alpha is left out of a blend, minimum or maximum, the result is
 * opaque, which means 255 here.
 */
using Engine;

namespace Ostrel.Util;

/// <summary>Changes colours by whole channel values, 0 to 255; fractions are cut.</summary>
public static partial class ColorExtensions
{
    /// <summary>
    /// Flipping all bits of a byte is the same as 255 minus it: 200 becomes 55. Alpha stays.
    /// </summary>
    public static Color32 Complementary(this Color32 c) => c with { R = (byte)~c.R, G = (byte)~c.G, B = (byte)~c.B };

    /// <summary>
    /// The inner call always includes alpha: without it, it would give 1, opaque for floats but
    /// almost clear on this scale. Cut puts in 255 instead.
    /// </summary>
    public static Color32 Lerp(this Color32 c1, Color32 c2, float t, bool isRGBA) =>
        Cut(Wide(c1).Lerp(Wide(c2), t, true), isRGBA);

    public static Color32 LerpUnclamped(this Color32 c1, Color32 c2, float t, bool isRGBA) =>
        Cut(Wide(c1).LerpUnclamped(Wide(c2), t, true), isRGBA);

    /// <summary>
    /// Channels 200, 120 and 101 give (200 + 101) / 2 = 150.5, cut to 150.
    /// </summary>
    public static byte GetLightness(this Color32 c) => Cut(Wide(c).GetLightness());

    public static byte GetAverage(this Color32 c) => Cut(Wide(c).GetAverage());

    public static byte GetLuminosity(this Color32 c) => Cut(Wide(c).GetLuminosity());

    public static byte GetLuminosity_BT709(this Color32 c) => Cut(Wide(c).GetLuminosity_BT709());

    public static byte GetLuminosity_RMY(this Color32 c) => Cut(Wide(c).GetLuminosity_RMY());

    public static byte GetLuminosity_Y(this Color32 c) => Cut(Wide(c).GetLuminosity_Y());

    public static byte MaxChannel(this Color32 c, bool isRGBA) => Cut(Wide(c).MaxChannel(isRGBA));

    public static byte MinChannel(this Color32 c, bool isRGBA) => Cut(Wide(c).MinChannel(isRGBA));

    public static Color32 Min(this Color32 a, Color32 b, bool isRGBA) => Cut(Wide(a).Min(Wide(b), true), isRGBA);

    public static Color32 Max(this Color32 a, Color32 b, bool isRGBA) => Cut(Wide(a).Max(Wide(b), true), isRGBA);

    /// <summary>
    /// The other way round from Lerp: with alpha off, the inner call keeps the colour's own alpha,
    /// and Cut must pass it on.
    /// </summary>
    public static Color32 Clamp(this Color32 c, Color32 min, Color32 max, bool isRGBA) =>
        Cut(Wide(c).Clamp(Wide(min), Wide(max), isRGBA), true);

    // Channels up to 255, which no arithmetic minds.
    private static Color Wide(Color32 c) => new(c.R, c.G, c.B, c.A);

    private static Color32 Cut(Color wide, bool isRGBA) =>
        new(Cut(wide.R), Cut(wide.G), Cut(wide.B), isRGBA ? Cut(wide.A) : byte.MaxValue);

    /// <summary>
    /// Limits before casting, as an unclamped blend can leave the range: from 200 to 100 at t = -1
    /// gives 300, which ends as 255.
    /// </summary>
    private static byte Cut(float channel) => (byte)Math.Clamp(channel, 0, byte.MaxValue);
}
