using System.Buffers.Binary;
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A colour with alpha, channels 0 to 1, mixed as written: no gamma conversion anywhere.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);

    public static Color Black => new(0, 0, 0);

    /// <summary>White that nobody sees: what fades in from it keeps its colour.</summary>
    public static Color Clear => new(1, 1, 1, 0);

    public Vector3 Rgb => new(R, G, B);

    /// <summary>Channel by channel, as a tint works.</summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Lerp(Color from, Color to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new Color(Mix(from.R, to.R, t), Mix(from.G, to.G, t), Mix(from.B, to.B, t), Mix(from.A, to.A, t));
    }

    /// <summary>Reads "#22305A", or "#22305A8C" with alpha; the sign may be missing.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        text = text.Trim().TrimStart('#');
        if (text.Length is not (6 or 8)) return false;
        if (!uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value)) return false;
        if (text.Length == 6) value = (value << 8) | 0xFF;
        color = new Color(
            (value >> 24) / 255f, ((value >> 16) & 0xFF) / 255f, ((value >> 8) & 0xFF) / 255f, (value & 0xFF) / 255f);
        return true;
    }

    /// <summary>For colours in code and tests; content goes through <see cref="TryParse"/>.</summary>
    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour, write #RRGGBB or #RRGGBBAA");

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Eight bits a channel, red in the highest.</summary>
    public uint ToRgba() => (ToByte(R) << 24) | (ToByte(G) << 16) | (ToByte(B) << 8) | ToByte(A);

    /// <summary>Eight bits a channel, red in the lowest, as graphics cards take them.</summary>
    public uint ToRgba32() => BinaryPrimitives.ReverseEndianness(ToRgba());

    public override string ToString() => $"#{ToRgba():X8}";

    private static float Mix(float from, float to, float t) => from + ((to - from) * t);

    private static uint ToByte(float channel) => (uint)Math.Round(Math.Clamp(channel, 0, 1) * 255);
}
