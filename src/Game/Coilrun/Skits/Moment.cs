using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine.Content;
using Engine.Motion;

namespace Coilrun.Skits;

/// <summary>
/// A second, a value, and how it is reached from the one before, as in a clip: "3.2 0 1.5 0 out-back". One number stands for all three.
/// </summary>
public readonly record struct Moment(float Time, Vector3 Value, EEase Ease) : IParsable<Moment>
{
    /// <summary>The value at a second; before the first moment and after the last it stays.</summary>
    public static Vector3 At(IReadOnlyList<Moment> moments, float time, Vector3 usual)
    {
        if (moments.Count == 0) return usual;
        int next = 0;
        while (next < moments.Count && moments[next].Time <= time) next++;
        if (next == 0) return moments[0].Value;
        if (next == moments.Count) return moments[^1].Value;
        var (from, to) = (moments[next - 1], moments[next]);
        return Vector3.Lerp(from.Value, to.Value, to.Ease.Evaluate((time - from.Time) / (to.Time - from.Time)));
    }

    public static float At(IReadOnlyList<Moment> moments, float time, float usual) => At(moments, time, new Vector3(usual)).X;

    public static Moment Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var moment) ? moment : throw new FormatException($"\"{s}\" is no moment");

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, out Moment result)
    {
        result = default;
        var words = (s ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var ease = EEase.InOutSine;
        if (words.Length > 0 && Eases.TryParse(words[^1], out var named)) (ease, words) = (named, words[..^1]);
        if (words.Length is not (2 or 4)) return false;
        var numbers = new float[words.Length];
        for (int i = 0; i < words.Length; i++)
            if (!WrittenNumber.TryParse(words[i], out numbers[i])) return false;
        var value = numbers.Length == 2 ? new Vector3(numbers[1]) : new Vector3(numbers[1], numbers[2], numbers[3]);
        result = new Moment(numbers[0], value, ease);
        return true;
    }
}
