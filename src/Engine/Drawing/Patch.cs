using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Pixels on their way to a page of the graphics card.</summary>
public sealed class Patch : IDisposable
{
    private readonly SKBitmap _bitmap;

    internal Patch(SKBitmap bitmap, int x, int y) => (_bitmap, X, Y) = (bitmap, x, y);

    /// <summary>From the left of the page.</summary>
    public int X { get; }

    /// <summary>From the top of the page.</summary>
    public int Y { get; }

    public int Width => _bitmap.Width;

    public int Height => _bitmap.Height;

    /// <summary>In the order in which a texture has them.</summary>
    public ReadOnlySpan<byte> Pixels => _bitmap.GetPixelSpan();

    public void Dispose() => _bitmap.Dispose();
}
