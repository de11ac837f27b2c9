using System.Numerics;

namespace Engine.Overlay;

/// <summary>Where a flat thing of its own measures lies on the screen, turned and scaled as it may be.</summary>
/// <param name="Origin">The place of its point 0, 0.</param>
/// <param name="X">One unit to its right.</param>
/// <param name="Y">One unit up.</param>
public readonly record struct ScreenAxes(Vector2 Origin, Vector2 X, Vector2 Y)
{
    /// <summary>Pixels of a unit.</summary>
    public float Scale => Y.Length();

    public static ScreenAxes Of(in Matrix4x4 toScreen) => new(
        new Vector2(toScreen.M41, toScreen.M42), new Vector2(toScreen.M11, toScreen.M12),
        new Vector2(toScreen.M21, toScreen.M22));

    public Vector2 At(float x, float y) => Origin + (X * x) + (Y * y);

    /// <summary>The upright rectangle on the screen around one of its own.</summary>
    public Rect Around(in Rect place)
    {
        var (a, right, up) = (At(place.X, place.Y), X * place.Width, Y * place.Height);
        var min = a + Vector2.Min(right, Vector2.Zero) + Vector2.Min(up, Vector2.Zero);
        var max = a + Vector2.Max(right, Vector2.Zero) + Vector2.Max(up, Vector2.Zero);
        return Rect.Between(min, max);
    }
}
