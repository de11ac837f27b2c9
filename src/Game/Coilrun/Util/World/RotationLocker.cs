using System.Numerics;
using Engine;

namespace Coilrun.Util;

/// <summary>Keeps its object turned the same way in the world, however its parents turn.</summary>
public sealed class RotationLocker : Component
{
    /// <summary>In degrees.</summary>
    public Vector3 EulerAngle { get; init; }

    protected override void LateUpdate() => Transform.Euler = EulerAngle;
}
