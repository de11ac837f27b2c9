using System.Numerics;
using SkiaSharp;

namespace Engine.Overlay;

/// <summary>A picture of shapes, drawn sharp at any size.</summary>
public sealed class Picture
{
    private readonly SKPicture _shapes;

    private Picture(SKPicture shapes) => _shapes = shapes;

    /// <summary>In which it was drawn, in units of the canvas.</summary>
    public Vector2 Size => new(_shapes.CullRect.Width, _shapes.CullRect.Height);

    /// <exception cref="FormatException">The text is no SVG picture.</exception>
    public static Picture Parse(string svg)
    {
        using var reader = Svg.Skia.SKSvg.CreateFromSvg(svg);
        if (reader.Picture is not { } shapes || shapes.CullRect.IsEmpty) throw new FormatException("is no picture");
        return new Picture(Keep(shapes));
    }

    /// <summary>Its pixels, four bytes each, alpha multiplied in.</summary>
    internal SKBitmap Render(int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(width / Size.X, height / Size.Y);
        canvas.Translate(-_shapes.CullRect.Left, -_shapes.CullRect.Top);
        canvas.DrawPicture(_shapes);
        return bitmap;
    }

    // The reader throws its own away.
    private static SKPicture Keep(SKPicture shapes)
    {
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(shapes.CullRect).DrawPicture(shapes);
        return recorder.EndRecording();
    }
}
