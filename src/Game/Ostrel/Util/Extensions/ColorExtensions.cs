/*
 * Computes with float colours and changes single channels of a widget's colour. Blends, minimum
 * and maximum hand a function for one channel to a shared helper, which applies it to red, green
 * and blue and, if asked, to alpha. Clamping is built from maximum and minimum, and the grey
 * values reduce a colour to one number without its alpha. The byte versions call these with
 * channels up to 255, so a formula that takes 1 as full, like the complement, doesn't suit them.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Ostrel.Util;

/// <summary>Colours channel by channel. Where <c>isRGBA</c> is off, alpha takes no part.</summary>
public static partial class ColorExtensions
{
    /// <summary>
    /// Replaces one channel and leaves the others as they are. The value isn't limited here.
    /// </summary>
    public static void SetRed(this Widget? graphic, float value) => Change(graphic, color => color with { R = value });

    public static void SetGreen(this Widget? graphic, float value) => Change(graphic, color => color with { G = value });

    public static void SetBlue(this Widget? graphic, float value) => Change(graphic, color => color with { B = value });

    public static void SetAlpha(this Widget? graphic, float value) => Change(graphic, color => color with { A = value });

    /// <summary>
    /// Expects channels from 0 to 1; beyond that the result turns negative.
    /// </summary>
    public static Color Complementary(this Color c) => new(1 - c.R, 1 - c.G, 1 - c.B, c.A);

    /// <summary>
    /// Limits t so that the result stays between both colours: from 0.2 to 0.6, t = 1.5 gives 0.6
    /// here but 0.8 unclamped.
    /// </summary>
    public static Color Lerp(this Color c1, Color c2, float t, bool isRGBA) => c1.LerpUnclamped(c2, Math.Clamp(t, 0, 1), isRGBA);

    public static Color LerpUnclamped(this Color c1, Color c2, float t, bool isRGBA) =>
        Combine(c1, c2, (from, to) => from + ((to - from) * t), isRGBA);

    public static float GetLightness(this Color c) => (c.MaxChannel(false) + c.MinChannel(false)) / 2;

    public static float GetAverage(this Color c) => (c.R + c.G + c.B) / 3;

    /// <summary>
    /// The weights add up to 1, here and in the three variants below, so a grey keeps its value
    /// apart from rounding.
    /// </summary>
    public static float GetLuminosity(this Color c) => Vector3.Dot(c.Rgb, new Vector3(0.21f, 0.72f, 0.07f));

    public static float GetLuminosity_BT709(this Color c) => Vector3.Dot(c.Rgb, new Vector3(0.2125f, 0.7154f, 0.0721f));

    public static float GetLuminosity_RMY(this Color c) => Vector3.Dot(c.Rgb, new Vector3(0.5f, 0.419f, 0.081f));

    public static float GetLuminosity_Y(this Color c) => Vector3.Dot(c.Rgb, new Vector3(0.299f, 0.587f, 0.114f));

    public static float MaxChannel(this Color c, bool isRGBA) =>
        isRGBA ? MathF.Max(c.MaxChannel(false), c.A) : MathF.Max(c.R, MathF.Max(c.G, c.B));

    public static float MinChannel(this Color c, bool isRGBA) =>
        isRGBA ? MathF.Min(c.MinChannel(false), c.A) : MathF.Min(c.R, MathF.Min(c.G, c.B));

    public static Color Min(this Color a, Color b, bool isRGBA) => Combine(a, b, MathF.Min, isRGBA);

    public static Color Max(this Color a, Color b, bool isRGBA) => Combine(a, b, MathF.Max, isRGBA);

    public static Color Clamp(this Color c, Color min, Color max, bool isRGBA)
    {
        // The upper bound is applied last and wins if the bounds cross: min 0.6 and max 0.4 give
        // 0.4. Alpha must be included in both calls, or it would be 1 before it could be clamped.
        var clamped = c.Max(min, true).Min(max, true);
        // Unlike the other operations, this keeps the colour's own alpha when alpha is off,
        // instead of making it opaque.
        return isRGBA ? clamped : clamped.WithAlpha(c.A);
    }

    public static Color Clamp01(this Color c, bool isRGBA) => c.Clamp(new Color(0, 0, 0, 0), Color.White, isRGBA);

    private static void Change(Widget? graphic, Func<Color, Color> change)
    {
        // A widget that is gone is skipped, so callers needn't check before they set a channel.
        if (!graphic.IsGone()) graphic.Color = change(graphic.Color);
    }

    /// <summary>
    /// Without alpha the result is opaque, whatever alpha the two colours had.
    /// </summary>
    private static Color Combine(Color a, Color b, Func<float, float, float> channel, bool isRGBA) =>
        new(channel(a.R, b.R), channel(a.G, b.G), channel(a.B, b.B), isRGBA ? channel(a.A, b.A) : 1);
}
