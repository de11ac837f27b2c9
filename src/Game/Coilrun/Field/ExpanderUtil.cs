using System.Numerics;

namespace Coilrun.Field;

/// <summary>Where things lie after the map has grown about a centre. Heights never change.</summary>
public static class ExpanderUtil
{
    public static Vector3 ExpandPosition(Vector3 prevPosition, Vector3? center, float scaleRatio)
    {
        var c = center ?? Vector3.Zero;
        return new Vector3(
            (prevPosition.X - c.X) * scaleRatio + c.X,
            prevPosition.Y,
            (prevPosition.Z - c.Z) * scaleRatio + c.Z);
    }

    public static Vector3 ExpandScale(Vector3 prevScale, float scaleRatio) => prevScale * scaleRatio;
}
