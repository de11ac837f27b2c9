using System.Diagnostics.CodeAnalysis;
using Engine.Content;

namespace Engine.Motion;

/// <summary>
/// A value over time, drawn smoothly through its keys. Outside them it keeps the value of the nearest one.
/// Written as an ease ("out-back") or as keys, each a time and a value, and its slopes where it doesn't rest ("0 0, 0.5 1, 1 0 -2 0").
/// </summary>
public sealed class Curve : IParsable<Curve>
{
    private const int EaseSteps = 32;

    private readonly CurveKey[] _keys;

    /// <param name="keys">At least one, by rising time; of two at the same time the later one holds from there on.</param>
    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        if (keys.IsEmpty) throw new ArgumentException("A curve needs a key");
        for (int i = 1; i < keys.Length; i++)
            if (!(keys[i].Time >= keys[i - 1].Time)) throw new ArgumentException($"Key {i} lies before the one it follows");
        _keys = keys.ToArray();
    }

    public ReadOnlySpan<CurveKey> Keys => _keys;

    /// <summary>A straight line from one point to another.</summary>
    public static Curve Line(float startTime, float start, float endTime, float end)
    {
        float slope = endTime > startTime ? (end - start) / (endTime - startTime) : 0;
        return new Curve(new CurveKey(startTime, start, slope, slope), new CurveKey(endTime, end, slope, slope));
    }

    /// <summary>An ease from 0 to 1, for those who want a curve.</summary>
    public static Curve From(EEase ease)
    {
        const float step = 1f / EaseSteps;
        const float near = step / 16;
        var keys = new CurveKey[EaseSteps + 1];
        for (int i = 0; i < keys.Length; i++)
        {
            // Each side has its own slope: a bounce has corners.
            float time = i * step, value = ease.Evaluate(time);
            keys[i] = new CurveKey(
                time, value, (value - ease.Evaluate(time - near)) / near, (ease.Evaluate(time + near) - value) / near);
        }

        return new Curve(keys);
    }

    public static Curve Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var curve) ? curve : throw new FormatException($"\"{text}\" is no curve");

    public static bool TryParse(
        [NotNullWhen(true)] string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out Curve curve)
    {
        curve = Eases.TryParse(text, out var ease) ? From(ease) : null;
        if (curve is not null || string.IsNullOrWhiteSpace(text) || WrittenNumber.HasComma(text)) return curve is not null;
        var keys = new List<CurveKey>();
        foreach (string key in text.Split(','))
        {
            var numbers = new List<float>();
            foreach (string word in key.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (!WrittenNumber.TryParse(word, out float number)) return false;
                numbers.Add(number);
            }

            if (numbers.Count is not (2 or 4) || (keys.Count > 0 && numbers[0] < keys[^1].Time)) return false;
            keys.Add(new CurveKey(numbers[0], numbers[1], numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3)));
        }

        curve = new Curve([.. keys]);
        return true;
    }

    public float Evaluate(float time)
    {
        // Written so that a time that is no number gives a border too.
        if (!(time > _keys[0].Time)) return _keys[0].Value;
        if (time >= _keys[^1].Time) return _keys[^1].Value;
        int next = 1;
        while (_keys[next].Time <= time) next++;
        return Between(_keys[next - 1], _keys[next], time);
    }

    private static float Between(in CurveKey from, in CurveKey to, float time)
    {
        if (float.IsInfinity(from.SlopeOut) || float.IsInfinity(to.SlopeIn)) return from.Value;
        float length = to.Time - from.Time;
        float t = (time - from.Time) / length;
        float rest = 1 - t;
        // The cubic that meets both values with both slopes.
        return rest * rest * ((1 + 2 * t) * from.Value + t * length * from.SlopeOut)
            + t * t * ((3 - 2 * t) * to.Value - rest * length * to.SlopeIn);
    }
}
