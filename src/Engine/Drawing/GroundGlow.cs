using System.Numerics;

namespace Engine.Drawing;

/// <summary>A pale light on the ground below something that is worth a look.</summary>
public sealed class GroundGlow : Drawable
{
    private float _radius = 2.4f;

    /// <summary>Times the object's scale.</summary>
    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            MarkResized();
        }
    }

    /// <summary>Its alpha is how bright it gets.</summary>
    public Color Color { get; set; } = new(1, 0.96f, 0.8f, 0.24f);

    private float WorldRadius => _radius * Transform.WorldScale.X;

    protected override (Vector3 Center, float Radius) Surround()
    {
        var position = Transform.Position;
        return (position, WorldRadius + MathF.Abs(position.Y));
    }

    protected internal override void AddTo(Shot shot)
    {
        if (shot.Surroundings is not { } ground) return;
        var position = Transform.Position;
        ref var spot = ref shot.Glows.Add();
        spot.Center = new Vector3(position.X, ground.Height, position.Z);
        spot.Radius = new Vector2(WorldRadius);
        spot.Softness = 0.8f;
        spot.Color = Color.ToRgba32();
    }
}
