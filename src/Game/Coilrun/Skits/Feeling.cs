/*
 * Reads a feeling from a text of two words; Parse relies on TryParse and throws where that returns
 * false.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Content;

namespace Coilrun.Skits;

/// <summary>How a face looks from a second on: "4 Asleep", a recipe of <c>Models/Eyes</c>.</summary>
public readonly record struct Feeling(float Time, string Eyes) : IParsable<Feeling>
{
    public static Feeling Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var feeling) ? feeling : throw new FormatException($"\"{s}\" is no feeling");

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, out Feeling result)
    {
        result = default;
        // Split keeps empty pieces, so two spaces between the words give three pieces and fail, as
        // do null and a single word.
        if (s?.Split(' ') is not [var time, var eyes] || !WrittenNumber.TryParse(time, out float seconds)) return false;
        result = new Feeling(seconds, eyes);
        return true;
    }
}
