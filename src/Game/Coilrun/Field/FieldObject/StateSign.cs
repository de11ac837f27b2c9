using System.Numerics;
using Engine;

namespace Coilrun.Field;

/// <summary>A sign over the head that says why a snake is faster or slower.</summary>
public sealed class StateSign : FieldObject
{
    private static readonly Quaternion DefaultRotation = Space.FromEuler(0, 90, 0);

    public void Init(Transform parent)
    {
        Transform.SetParent(parent, keepWorldPlace: false);
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalRotation = DefaultRotation;
        Transform.LocalScale = Vector3.One;
    }
}
