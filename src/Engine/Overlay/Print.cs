using System.Numerics;
using Engine.Drawing;

namespace Engine.Overlay;

/// <summary>A picture of models on a page that it shares with others. The window draws it once.</summary>
public sealed class Print
{
    // Stays empty on all sides, so that neighbours don't shine through.
    private const int Gap = 1;

    private readonly Picture _picture;

    internal Print(Picture picture, Texture page, int x, int y, int width, int height)
    {
        (_picture, Page, X, Y, Width, Height) = (picture, page, x, y, width, height);
        Part = new TexturePart(page, new Vector4(x, y, x + width, y + height) / new Vector4(page.Width, page.Height, page.Width, page.Height));
    }

    public Texture Page { get; }

    /// <summary>Its left side on the page, in pixels.</summary>
    public int X { get; }

    /// <summary>Its upper side, counted from the top.</summary>
    public int Y { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Once true, it is never asked for again.</summary>
    public bool IsDrawn { get; private set; }

    internal TexturePart Part { get; }

    /// <summary>What to draw, or none when its models are missing. Counts as drawn from now on.</summary>
    public Shot? Take()
    {
        IsDrawn = true;
        return _picture.Photograph((float)Width / Height);
    }

    /// <summary>Finds room on a page, or none.</summary>
    internal static Print? Place(Picture picture, Texture page, ShelfPacker room, int width, int height) =>
        room.Place(width + (2 * Gap), height + (2 * Gap)) is var (x, y)
            ? new Print(picture, page, x + Gap, y + Gap, width, height)
            : null;
}
