using System.Numerics;

namespace Engine;

/// <summary>An upright rectangle on the canvas or the screen: x right, y up.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;

    public float Top => Y + Height;

    public Vector2 Min => new(X, Y);

    public Vector2 Size => new(Width, Height);

    public Vector2 Center => new(X + (Width / 2), Y + (Height / 2));

    public static Rect Between(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public static Rect Around(Vector2 center, Vector2 size) =>
        new(center.X - (size.X / 2), center.Y - (size.Y / 2), size.X, size.Y);

    public bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Top;

    public bool Overlaps(in Rect other) => X < other.Right && other.X < Right && Y < other.Top && other.Y < Top;

    /// <summary>What both cover; without width or height when they don't touch.</summary>
    public Rect Cut(in Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        return Between(min, Vector2.Max(min, Vector2.Min(Min + Size, other.Min + other.Size)));
    }

    /// <summary>Moves each side outwards, or inwards by less than 0.</summary>
    public Rect Grow(float by) => new(X - by, Y - by, Width + (2 * by), Height + (2 * by));

    /// <summary>Without so much at the left, bottom, right and top.</summary>
    public Rect Inset(in Vector4 sides) => new(X + sides.X, Y + sides.Y, Width - sides.X - sides.Z, Height - sides.Y - sides.W);
}
