using System.Numerics;

namespace Engine.Drawing;

/// <summary>The soft shadow of something that stands on the ground or floats above it.</summary>
public sealed class BlobShadow : Drawable
{
    // The sun stands at the upper left, so shadows slip to the lower right.
    private static readonly Vector2 Slip = new(0.2f, -0.067f);

    private float _radius = 1.5f;

    /// <summary>Along x, times the object's scale. It is a little shorter along z.</summary>
    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            MarkResized();
        }
    }

    /// <summary>0 is none, 1 as dark as shadows get.</summary>
    public float Strength { get; set; } = 1;

    private float WorldRadius => _radius * Transform.WorldScale.X;

    // It lies below its object, so what floats high keeps its shadow a little longer.
    protected override (Vector3 Center, float Radius) Surround()
    {
        var position = Transform.Position;
        return (position, WorldRadius * 1.3f + MathF.Abs(position.Y));
    }

    protected internal override void AddTo(Shot shot)
    {
        if (shot.Surroundings is not { } ground) return;
        // What goes into the ground takes its shadow along.
        float depth = (ground.Height - Transform.Position.Y) / WorldRadius;
        if (depth < 1) shot.Shadows.Add() = Spot(Transform.Position with { Y = ground.Height }, WorldRadius, Strength * Math.Min(1 - depth, 1));
    }

    /// <summary>The shadow of something that stands at a place.</summary>
    internal static GroundSpot Spot(Vector3 place, float radius, float strength) => new()
    {
        Center = place + new Vector3(radius * Slip.X, 0, radius * Slip.Y),
        Radius = new Vector2(radius, radius * 0.93f),
        Softness = 0.75f,
        Color = Color.White.WithAlpha(strength).ToRgba32(),
    };
}
