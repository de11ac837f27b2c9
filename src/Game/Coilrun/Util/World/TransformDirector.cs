using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;

namespace Coilrun.Util;

/// <summary>Lets its object bounce when told to, once at a time.</summary>
public sealed class TransformDirector : Component
{
    private Vector3? _restingScale;

    public Curve BounceCurve { get; init; } = Curve.From(EEase.OutQuad);

    /// <summary>At the height of the bounce.</summary>
    public Vector3 PeakScale { get; init; } = new(1.2f);

    /// <summary>In seconds.</summary>
    public float BounceDuration { get; init; } = 0.3f;

    public void BounceScale()
    {
        if (_restingScale is null) StartRoutine(Co_Bounce());
    }

    protected override void OnDisabled()
    {
        StopRoutines();
        // Cut off in the middle, it would keep the size that it had there.
        if (_restingScale is { } scale) Transform.LocalScale = scale;
        _restingScale = null;
    }

    private IEnumerator Co_Bounce()
    {
        _restingScale = Transform.LocalScale;
        yield return SimpleLerp.Co_BounceScale(Transform, PeakScale, BounceCurve, BounceDuration);
        _restingScale = null;
    }
}
