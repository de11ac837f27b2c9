using System.Collections.Concurrent;
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Overlay;

/// <summary>A picture of flat shapes or of models, drawn sharp at any size.</summary>
public sealed class Picture
{
    // Of pictures of models, unless their place has a size of its own.
    private const float ModelSize = 128;

    // By their text. Shapes never change, so games that run side by side share them, and each is read only once.
    private static readonly ConcurrentDictionary<string, Lazy<Picture>> _parsed = new();

    private readonly SKPicture? _shapes;
    private readonly Func<Figure?>? _pose;

    private Picture(SKPicture shapes)
    {
        _shapes = shapes;
        Size = new Vector2(shapes.CullRect.Width, shapes.CullRect.Height);
    }

    /// <summary>A picture of models. They fill the place in which it shows, whatever its shape.</summary>
    /// <param name="pose">Asked when somebody first looks at the picture; gives none when a model is missing.</param>
    public Picture(Func<Figure?> pose)
    {
        _pose = pose;
        Size = new Vector2(ModelSize);
    }

    /// <summary>In which it was drawn, in units of the canvas.</summary>
    public Vector2 Size { get; }

    /// <summary>Whether it shows models, which only the window can draw.</summary>
    internal bool IsOfModels => _pose is not null;

    /// <exception cref="FormatException">The text is no SVG picture.</exception>
    public static Picture Parse(string svg) =>
        _parsed.GetOrAdd(svg, static text => new Lazy<Picture>(() => new Picture(Read(text)))).Value;

    /// <summary>Flat shapes as a square PNG file, for others than the game's own screen.</summary>
    public byte[] ToPng(int side)
    {
        using var surface = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
        Draw(surface.Canvas, side, side);
        using var image = surface.Snapshot();
        using var file = image.Encode();
        return file.ToArray();
    }

    internal Shot? Photograph(float aspect) => _pose?.Invoke()?.Photograph(aspect);

    /// <summary>Draws flat shapes so large that they fill so many pixels.</summary>
    internal void Draw(SKCanvas canvas, int width, int height)
    {
        if (_shapes is null) throw new InvalidOperationException("Only the window draws models");
        canvas.Scale(width / Size.X, height / Size.Y);
        canvas.Translate(-_shapes.CullRect.Left, -_shapes.CullRect.Top);
        canvas.DrawPicture(_shapes);
    }

    private static SKPicture Read(string svg)
    {
        using var reader = Svg.Skia.SKSvg.CreateFromSvg(svg);
        if (reader.Picture is not { } shapes || shapes.CullRect.IsEmpty) throw new FormatException("is no picture");
        return Keep(shapes);
    }

    // The reader throws its own away.
    private static SKPicture Keep(SKPicture shapes)
    {
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(shapes.CullRect).DrawPicture(shapes);
        return recorder.EndRecording();
    }
}
