using System.Numerics;

namespace Engine.Motion;

/// <summary>A value at a time, and how the way there from the key before is divided: by an ease or by a curve.</summary>
internal readonly record struct ClipKey(float Time, Vector4 Value, EEase Ease, Curve? Curve)
{
    public Vector4 Between(in ClipKey before, float time)
    {
        float t = (time - before.Time) / (Time - before.Time);
        return Vector4.Lerp(before.Value, Value, Curve?.Evaluate(t) ?? Ease.Evaluate(t));
    }
}
