/*
 * Draws a picture as one flat quad in the shot's list for that picture's pattern. The quad is
 * built in local units, Width across and Height up from the object's place, and the transform
 * carries its corners into the world.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Overlay;

namespace Engine.Drawing;

/// <summary>A picture that stands upright in the world: its lower edge on the object's place, its face towards smaller z.</summary>
public sealed class WorldPicture : Drawable, IColored
{
    private Picture? _picture;

    public Picture? Picture
    {
        get => _picture;
        set
        {
            _picture = value;
            MarkResized();
        }
    }

    /// <summary>Goes over all of its colours.</summary>
    public Color Color { get; set; } = Color.White;

    public float Width { get; init; } = 1;

    public float Height { get; init; } = 1;

    protected override (Vector3 Center, float Radius) Surround()
    {
        var scale = Transform.WorldScale;
        // Half the scaled diagonal reaches every corner from the middle: 3 by 4 at scale 1 gives 5
        // / 2 = 2.5.
        float radius = new Vector2(Width * scale.X, Height * scale.Y).Length() / 2;
        return (Transform.TransformPoint(new Vector3(0, Height / 2, 0)), _picture is null ? 0 : radius);
    }

    protected internal override void AddTo(Shot shot)
    {
        if (_picture is null || Color.A <= 0) return;
        var corners = shot.QuadsOf(Host.Pictures.FindPattern(_picture)).Corners.Add(4);
        float side = Width / 2;
        // The corners go round from lower left; v is 1 at the lower edge because pictures count v
        // downwards.
        corners[0] = CornerAt(-side, 0, new Vector2(0, 1));
        corners[1] = CornerAt(side, 0, new Vector2(1, 1));
        corners[2] = CornerAt(side, Height, new Vector2(1, 0));
        corners[3] = CornerAt(-side, Height, new Vector2(0, 0));
    }

    private QuadCorner CornerAt(float x, float y, Vector2 uv) =>
        new() { Position = Transform.TransformPoint(new Vector3(x, y, 0)), Uv = uv, Color = Color.ToRgba32() };
}
