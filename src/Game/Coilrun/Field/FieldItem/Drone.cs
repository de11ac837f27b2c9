/*
 * Takes the full scale that getScale gives, factor 1, and stands at its default angle after each
 * Init.
 */
using System.Numerics;

namespace Coilrun.Field;

/// <summary>Gives a snake one more drone.</summary>
public sealed class Drone : ScaleAdaptItem
{
    protected override float ScaleFactor => 1;

    public override void Init(Vector3 worldPosition, Func<Vector3> getScale)
    {
        base.Init(worldPosition, getScale);
        Transform.Euler = DefaultAngle;
    }
}
