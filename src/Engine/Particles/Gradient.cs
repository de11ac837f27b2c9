/*
 * Holds colours at rising places and mixes the two neighbours of the place asked for. Even, Steps,
 * the conversion and the parser all end in the constructor, which makes sure that there is at
 * least one key. Evaluate relies on that, and on the order in which callers give the keys.
 */
using System.Diagnostics.CodeAnalysis;

namespace Engine.Particles;

/// <summary>
/// A run of colours from 0 to 1. A single colour is one too. Written as colours at even distances: "#FFFFFF #FFFFFF00".
/// </summary>
public sealed class Gradient : IParsable<Gradient>
{
    private readonly (float Place, Color Color)[] _keys;

    /// <param name="keys">By rising place. Without any, everything is white.</param>
    public Gradient(params ReadOnlySpan<(float Place, Color Color)> keys) =>
        _keys = keys.IsEmpty ? [(0, Color.White)] : keys.ToArray();

    /// <summary>Colours at even distances.</summary>
    public static Gradient Even(params ReadOnlySpan<Color> colors)
    {
        var keys = new (float, Color)[colors.Length];
        // Three colours lie at 0, 0.5 and 1. The maximum avoids dividing zero by zero for a single
        // one.
        for (int i = 0; i < keys.Length; i++) keys[i] = (i / MathF.Max(keys.Length - 1, 1), colors[i]);
        return new Gradient(keys);
    }

    /// <summary>Colours side by side, none of them mixed.</summary>
    public static Gradient Steps(params ReadOnlySpan<Color> colors)
    {
        var keys = new (float, Color)[colors.Length * 2];
        // Two colours give the places 0, 0.5, 0.5 and 1. The halving must stay a whole-number
        // division, as it makes the pairs that meet at one place.
        for (int i = 0; i < keys.Length; i++) keys[i] = ((i + 1) / 2 / (float)colors.Length, colors[i / 2]);
        return new Gradient(keys);
    }

    public static implicit operator Gradient(Color color) => new((0, color));

    public static Gradient Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var gradient) ? gradient : throw new FormatException($"\"{text}\" is no gradient");

    public static bool TryParse(
        [NotNullWhen(true)] string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out Gradient gradient)
    {
        var colors = new List<Color>();
        gradient = null;
        foreach (string word in (text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!Color.TryParse(word, out var color)) return false;
            colors.Add(color);
        }

        // Text without words fails like an unreadable colour does, and doesn't become white.
        if (colors.Count > 0) gradient = Even([.. colors]);
        return gradient is not null;
    }

    public Color Evaluate(float place)
    {
        // Counts the keys at or before the place. Where two share a place, both are passed, so the
        // later colour holds from there on and the division below never meets a distance of zero.
        // Outside the keys, the first or last colour goes on.
        int next = 0;
        while (next < _keys.Length && _keys[next].Place <= place) next++;
        if (next == 0) return _keys[0].Color;
        if (next == _keys.Length) return _keys[^1].Color;
        var (from, to) = (_keys[next - 1], _keys[next]);
        return Color.Lerp(from.Color, to.Color, (place - from.Place) / (to.Place - from.Place));
    }
}
