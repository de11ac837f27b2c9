using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Gallery.World;

/// <summary>A picture that stands upright in the world, for looking at what a camera drew into a texture.</summary>
internal sealed class Board : Drawable
{
    public Texture? Texture { get; set; }

    public Vector2 HalfSize { get; set; } = new(3, 3);

    protected override (Vector3 Center, float Radius) Surround() => (Transform.Position, HalfSize.Length());

    protected override void AddTo(Shot shot)
    {
        ReadOnlySpan<Vector2> corners = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];
        var quad = shot.QuadsOf(Texture).Corners.Add(4);
        for (int i = 0; i < 4; i++)
        {
            quad[i].Position = Transform.TransformPoint(new Vector3(corners[i] * HalfSize, 0));
            quad[i].Uv = new Vector2(corners[i].X + 1, 1 - corners[i].Y) / 2;
            quad[i].Color = Color.White.ToRgba32();
        }
    }
}
