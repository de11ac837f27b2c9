namespace Engine.Contacts;

/// <summary>A ball around its object. It grows with the object's largest scale.</summary>
public sealed class SphereCollider : Collider
{
    private float _radius = 0.5f;

    public float Radius
    {
        get => _radius;
        set
        {
            if (_radius == value) return;
            _radius = value;
            MarkResized();
        }
    }

    internal override ContactShape Shape()
    {
        var scale = Transform.WorldScale;
        return ContactShape.Sphere(Transform.TransformPoint(Offset), _radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
    }
}
