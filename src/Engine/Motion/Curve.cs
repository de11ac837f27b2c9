namespace Engine.Motion;

/// <summary>A value over time, drawn smoothly through its keys. Outside them it keeps the value of the nearest one.</summary>
public sealed class Curve
{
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
