using System.Numerics;

namespace Coilrun.Field;

/// <summary>A pickup that bobs in place and keeps its size in proportion to the player's.</summary>
public abstract class ScaleAdaptItem : FieldItem, IScaleAdaptItem
{
    /// <summary>Its size as a share of the player's.</summary>
    protected virtual float ScaleFactor => 0.5f;

    public virtual void Init(Vector3 worldPosition, Func<Vector3> getScale)
    {
        Transform.Position = worldPosition;
        TweenBounce();
        AdaptScale(getScale, ScaleFactor);
    }
}
