using System.Numerics;

namespace Engine.Contacts;

/// <summary>A box that turns and grows with its object: a wall, an area.</summary>
public sealed class BoxCollider : Collider
{
    private Vector3 _size = Vector3.One;

    public Vector3 Size
    {
        get => _size;
        set
        {
            if (_size == value) return;
            _size = value;
            MarkResized();
        }
    }

    internal override ContactShape Shape() =>
        ContactShape.Box(Transform.TransformPoint(Offset), _size * Transform.WorldScale, Transform.Rotation);
}
