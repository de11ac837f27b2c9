using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// A picture for meshes, quads and the canvas: pixels, a page that others are put on, or an empty surface that a camera fills.
/// Pixels are 8-bit RGBA with alpha multiplied in, rows from the top down.
/// </summary>
public sealed class Texture
{
    private readonly List<Patch>? _patches;
    private ChangedRows _changed;
    private Action<byte[]>? _readers;

    /// <summary>A surface for a camera to draw into.</summary>
    public Texture(int width, int height)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(width, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(height, 1);
        (Width, Height) = (width, height);
    }

    public Texture(int width, int height, byte[] pixels)
        : this(width, height)
    {
        if (pixels.Length != width * height * 4) throw new ArgumentException("Four bytes for each pixel", nameof(pixels));
        Pixels = pixels;
        Filled = new ChangedRows(0, height);
    }

    private Texture(int width, int height, List<Patch> patches)
        : this(width, height) => _patches = patches;

    public int Width { get; }

    public int Height { get; }

    /// <summary>None for a page, and for a surface that a camera fills.</summary>
    public byte[]? Pixels { get; }

    /// <summary>What was put on a page and the window hasn't taken yet.</summary>
    public IReadOnlyList<Patch> Patches => _patches ?? [];

    public bool IsSurface => Pixels is null && _patches is null;

    /// <summary>The rows in which something lies. The others are blank, and take no memory before they are written to.</summary>
    public ChangedRows Filled { get; private set; }

    /// <summary>Begins anew beyond its borders, instead of drawing out what lies there.</summary>
    public bool Repeats { get; init; }

    /// <summary>For a surface on which nothing solid is drawn, only other pictures. It takes half the memory.</summary>
    public bool IsFlat { get; init; }

    /// <summary>True once nobody needs the picture any more; the window then frees what it keeps for it.</summary>
    public bool IsReleased { get; private set; }

    /// <summary>A page for pictures that come one after the other. Only the window keeps them.</summary>
    public static Texture Page(int width, int height, bool repeats = false) => new(width, height, patches: []) { Repeats = repeats };

    /// <summary>Blank pixels, to be written to bit by bit.</summary>
    public static Texture Blank(int width, int height) => new(width, height, new byte[width * height * 4]) { Filled = default };

    /// <summary>To be called after writing into rows of <see cref="Pixels"/>.</summary>
    public void MarkChanged(int firstRow, int rowCount)
    {
        // One more: at its edge a picture shows a little of what lies below.
        var rows = new ChangedRows(firstRow, Math.Min(firstRow + rowCount + 1, Height));
        (_changed, Filled) = (_changed.With(rows), Filled.With(rows));
    }

    /// <summary>The rows that changed since the last time, for the one window that shows them.</summary>
    public ChangedRows TakeChange()
    {
        var changed = _changed;
        _changed = default;
        return changed;
    }

    /// <summary>Lets go of what was put on a page, once the window has it or nobody needs it any more.</summary>
    public void DropPatches()
    {
        foreach (var patch in Patches) patch.Dispose();
        _patches?.Clear();
    }

    /// <summary>Gives the pixels that cameras drew, after the next frame. Without a window nothing is ever drawn.</summary>
    public void Read(Action<byte[]> done) => _readers += done;

    /// <summary>Whoever waits for the pixels, for the window that has drawn them.</summary>
    public Action<byte[]>? TakeReaders()
    {
        var readers = _readers;
        _readers = null;
        return readers;
    }

    /// <summary>The pixels as a PNG file.</summary>
    public byte[] ToPng()
    {
        if (Pixels is null) throw new InvalidOperationException("Only the window knows what cameras drew: read it first");
        var format = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var image = SKImage.FromPixelCopy(format, Pixels);
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    public void Release()
    {
        IsReleased = true;
        DropPatches();
    }

    /// <summary>Draws something on a page.</summary>
    /// <param name="x">Its left side.</param>
    /// <param name="y">Its upper side, from the top.</param>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="edge">Pixels around it that become blank.</param>
    /// <param name="draw">Fills it.</param>
    internal void Put(int x, int y, int width, int height, int edge, Action<SKCanvas> draw)
    {
        var pixels = new SKBitmap(new SKImageInfo(width + (2 * edge), height + (2 * edge), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(edge, edge);
        canvas.ClipRect(new SKRect(0, 0, width, height));
        draw(canvas);
        _patches!.Add(new Patch(pixels, x - edge, y - edge));
    }
}
