using System.Numerics;
using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Keeps a ring of orbs spinning about its own upright axis.</summary>
public sealed class OrbRotator : Component
{
    // The size at which an orb appears, as a share of its whole size.
    private const float FirstScale = 0.1f;

    private readonly Queue<SceneObject> _orbQueue = [];
    private SceneObject? _orbRes;

    public float Radius { get; init; } = 1;

    /// <summary>In degrees a second.</summary>
    public float RotateSpeed { get; init; } = 180;

    public Curve OrbScaleCurve { get; init; } = Curve.From(EEase.OutQuad);

    /// <summary>In seconds.</summary>
    public float OrbScaleDuration { get; init; } = 0.2f;

    public Curve RearrangeCurve { get; init; } = Curve.From(EEase.OutQuad);

    /// <summary>In seconds.</summary>
    public float RearrangeDuration { get; init; } = 0.2f;

    public void Init(SceneObject? orbRes) => _orbRes = orbRes;

    /// <summary>Lets so many orbs appear one by one over a time.</summary>
    public void AddOrbs(int count, float duration)
    {
        for (int i = 0; i < count; i++)
        {
            if (ObjectUtil.Instantiate(_orbRes, Transform, scale: Vector3.Zero) is not { } orb) break;
            _orbQueue.Enqueue(orb);
            orb.Transform.Invoke(CoroutineUtil.WaitForSeconds(duration / count * i), () => Grow(orb));
        }

        Rearrange();
    }

    /// <summary>Takes away up to so many orbs, the oldest first.</summary>
    public void RemoveOrbs(int count)
    {
        for (; count > 0 && _orbQueue.TryDequeue(out var orb); count--)
        {
            if (orb.IsGone()) continue;
            // It may still grow, or wait for that.
            orb.Transform.StopRoutines();
            Scale(orb, orb.Transform.LocalScale, Vector3.Zero, orb.Destroy);
        }

        Rearrange();
    }

    /// <summary>Spreads the orbs evenly over the ring.</summary>
    public void Rearrange()
    {
        int i = 0;
        foreach (var orb in _orbQueue)
        {
            if (orb.IsGone()) return;
            var (sin, cos) = MathF.SinCos(i++ * MathF.Tau / _orbQueue.Count);
            var (place, slot) = (orb.Transform, new Vector3(cos, 0, sin) * Radius);
            place.StartRoutine(
                SimpleLerp.Co_LerpLocalPosition(place, place.LocalPosition, slot, RearrangeCurve, RearrangeDuration));
        }
    }

    /// <summary>Takes all orbs away at once.</summary>
    public void Release()
    {
        foreach (var orb in _orbQueue) orb.Destroy();
        _orbQueue.Clear();
    }

    protected override void Update() => Transform.LocalRotation *= Space.FromEuler(0, RotateSpeed * Host.Clock.DeltaTime, 0);

    private void Grow(SceneObject orb)
    {
        var whole = _orbRes!.Transform.LocalScale;
        Scale(orb, whole * FirstScale, whole, null);
    }

    // On the orb itself, so that it ends with it and with nothing else.
    private void Scale(SceneObject orb, Vector3 from, Vector3 to, Action? done) =>
        orb.Transform.StartRoutine(SimpleLerp.Co_LerpScale(orb.Transform, from, to, OrbScaleCurve, OrbScaleDuration, done));
}
