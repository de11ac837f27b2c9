using System.Numerics;

namespace Coilrun.Field;

/// <summary>An item whose size follows the player's.</summary>
public interface IScaleAdaptItem
{
    void Init(Vector3 worldPosition, Func<Vector3> getScale);
}
