using System.Numerics;

namespace Coilrun.Field;

/// <summary>Lets the player try a skin for a while.</summary>
public sealed class FreeSkinTrial : FieldItem, IScaleAdaptItem
{
    public void Init(Vector3 worldPosition, Func<Vector3> getScale)
    {
        Transform.Position = worldPosition;
        AdaptScale(getScale, 1.3f);
    }
}
