using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Desktop;

/// <summary>Where the game's portrait screen lies in a window of any shape: as large as fits, in the middle.</summary>
internal readonly record struct PictureFrame(Rectangle Place)
{
    public static PictureFrame Fit(int windowWidth, int windowHeight)
    {
        float width = MathF.Min(windowWidth, windowHeight * Screen.Aspect), height = width / Screen.Aspect;
        return new PictureFrame(new Rectangle(
            MathF.Floor((windowWidth - width) / 2),
            MathF.Floor((windowHeight - height) / 2),
            MathF.Round(width),
            MathF.Round(height)));
    }

    /// <summary>
    /// A point of the window, counted from its top left, as a pixel of the game's screen, counted from the lower left.
    /// </summary>
    public Vector2 ToScreen(Vector2 window) => new(
        (window.X - Place.X) / Place.Width * Screen.Width,
        (1 - (window.Y - Place.Y) / Place.Height) * Screen.Height);
}
