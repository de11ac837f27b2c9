using System.Numerics;
using Engine;

namespace Coilrun;

/// <summary>A way around a centre: from one arm to another, turning and lengthening evenly.</summary>
public readonly struct CameraFlight
{
    private readonly Vector3 _center;
    private readonly Vector3 _from;
    private readonly Vector3 _to;

    private CameraFlight(Vector3 center, Vector3 from, Vector3 to) =>
        (_center, _from, _to) = (center, from - center, to - center);

    public static CameraFlight Around(Vector3 center, Vector3 from, Vector3 to) => new(center, from, to);

    /// <summary>Bends to the side by a height.</summary>
    public static CameraFlight Arc(Vector3 from, Vector3 to, float height)
    {
        var side = Space.Normalize(Vector3.Cross(Space.Normalize(to - from), Vector3.UnitY));
        return new CameraFlight((from + to) / 2 + side * height, from, to);
    }

    public Vector3 At(float t)
    {
        var (from, to) = (Space.Normalize(_from), Space.Normalize(_to));
        float length = _from.Length() + (_to.Length() - _from.Length()) * t;
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1));
        // Arms along one line have no plane to turn in.
        if (MathF.Abs(MathF.Sin(angle)) < 1e-4f) return _center + Vector3.Lerp(_from, _to, t);
        var arm = (from * MathF.Sin((1 - t) * angle) + to * MathF.Sin(t * angle)) / MathF.Sin(angle);
        return _center + arm * length;
    }
}
