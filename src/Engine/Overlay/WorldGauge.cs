using System.Numerics;
using Engine.Drawing;

namespace Engine.Overlay;

/// <summary>A ring over something in the world that fills up clockwise. Nothing hides it.</summary>
public sealed class WorldGauge : Drawable
{
    private const float LineShare = 0.22f; // of its size
    private const float TrackAlpha = 0.6f;

    /// <summary>How much is full, 0 to 1.</summary>
    public float Amount { get; set; }

    public Color Color { get; set; } = Color.White;

    public Color TrackColor { get; set; } = Color.Black.WithAlpha(TrackAlpha);

    /// <summary>Its width in units of the world.</summary>
    public float Size { get; set; } = 1;

    internal override bool IsOnTop => true;

    protected internal override void AddTo(Shot shot)
    {
        if (shot.Target is not null) return;
        var center = shot.Lens.ToScreen(Transform.Position);
        float width = Vector2.Distance(
            center, shot.Lens.ToScreen(Transform.Position + (shot.Lens.Right * Size * Transform.WorldScale.X)));
        var pen = new Pen(
            shot.Labels, new ScreenAxes(center, Vector2.UnitX, Vector2.UnitY), new Rect(0, 0, Screen.Width, Screen.Height), 1);
        var place = Rect.Around(Vector2.Zero, new Vector2(width));
        pen.Shape(place, width / 2, new ShapePaint(TrackColor) { Line = width * LineShare });
        pen.Shape(place, width / 2, new ShapePaint(Color) { Line = width * LineShare, Sweep = Math.Clamp(Amount, 0, 1) });
    }

    protected override (Vector3 Center, float Radius) Surround() => (Transform.Position, Size * Transform.WorldScale.X);
}
