using System.Numerics;
using Engine.Content;
using Engine.Drawing;

namespace Engine.Overlay;

/// <summary>Draws one flat thing into the overlay, in the thing's own measures.</summary>
/// <param name="List">Where the stamps go.</param>
/// <param name="Frame">Where the thing lies.</param>
/// <param name="Clip">The part of the screen in which it shows.</param>
/// <param name="Alpha">How much of it can be seen.</param>
public readonly record struct Pen(OverlayList List, ScreenAxes Frame, Rect Clip, float Alpha)
{
    // Thinner than this, a thing has no pixels.
    private const float Thinnest = 0.01f;

    /// <summary>Whether anything drawn in that rectangle would be seen.</summary>
    public bool Sees(in Rect place) =>
        Alpha > 0 && place.Width > 0 && place.Height > 0 && Frame.Scale > Thinnest && Clip.Overlaps(Frame.Around(place));

    public void Shape(in Rect place, float corner, in ShapePaint paint)
    {
        if (!Sees(place)) return;
        float scale = Frame.Scale;
        ref var stamp = ref Put(List, EStamp.Shape, null, place);
        corner = MathF.Min(corner, MathF.Min(place.Width, place.Height) / 2);
        stamp.Form.Y = corner * scale;
        stamp.Source = new Vector4(paint.Edge, paint.Light, paint.Line, 0) * scale;
        stamp.Sweep = new Vector2(paint.SweepStart, paint.Sweep);
        stamp.Color = Fade(paint.Face);
        stamp.Below = Fade(paint.Below);
        stamp.Edge = Fade(paint.EdgeColor);
        stamp.Light = Fade(paint.LightColor);
    }

    /// <summary>A card, a button or any other moulded body.</summary>
    /// <param name="place">All of it, lower edge included.</param>
    /// <param name="style">Its look.</param>
    /// <param name="tint">Goes over all of its colours.</param>
    /// <param name="shadow">The colour of the shadow of raised ones.</param>
    /// <param name="sunk">How far it is pressed down.</param>
    public void Surface(in Rect place, SurfaceStyle style, Color tint, Color shadow, float sunk = 0)
    {
        float ring = style.IsRaised ? style.Ring : 0;
        var outer = place.Grow(ring);
        float outerCorner = style.Corner + ring;
        if (style is { IsRaised: true, Shadow: not 0 } && sunk == 0)
            Shape(outer with { Y = outer.Y - style.Shadow }, outerCorner, new ShapePaint(shadow.WithAlpha(shadow.A * tint.A)));
        var paint = style.Paint;
        if (ring > 0 && style.RingEdge > 0)
            Shape(outer with { Y = outer.Y - style.RingEdge }, outerCorner, new ShapePaint(paint.Edge * tint));
        if (ring > 0) Shape(outer, outerCorner, new ShapePaint(Color.White.WithAlpha(tint.A)));
        Shape(place with { Height = place.Height - sunk }, style.Corner, new ShapePaint(paint.Face * tint)
        {
            EdgeColor = paint.Edge * tint,
            LightColor = (paint.Light ?? paint.Face) * tint,
            Edge = style.Edge - sunk,
            Light = paint.Light is null ? 0 : style.Light,
        });
    }

    /// <summary>A part of a texture.</summary>
    /// <param name="texture">What holds the pixels.</param>
    /// <param name="place">Where it goes.</param>
    /// <param name="source">Left, top, right and bottom in the texture, 0 to 1.</param>
    /// <param name="tint">Goes over its colours.</param>
    /// <param name="corner">The radius of its corners.</param>
    /// <param name="sweepStart">Where a clockwise sweep starts, in turns from the top.</param>
    /// <param name="sweep">How much of a turn shows.</param>
    public void Picture(
        Texture texture, in Rect place, in Vector4 source, Color tint, float corner = 0, float sweepStart = 0, float sweep = 1)
    {
        if (!Sees(place)) return;
        ref var stamp = ref Put(List, EStamp.Picture, texture, place);
        stamp.Source = source;
        stamp.Form.Y = corner * Frame.Scale;
        stamp.Sweep = new Vector2(sweepStart, sweep);
        stamp.Color = Fade(tint);
    }

    /// <summary>Fills the frame's unit square with a dot or a scrap of paper.</summary>
    /// <param name="isRound">A dot.</param>
    /// <param name="color">Eight bits a channel, red lowest, alpha multiplied in.</param>
    internal void Spark(bool isRound, uint color)
    {
        var all = new Rect(0, 0, 1, 1);
        if (Alpha <= 0 || !Clip.Overlaps(Frame.Around(all))) return;
        ref var stamp = ref Put(List, EStamp.Spark, null, all);
        stamp.Form.Y = isRound ? Frame.Scale / 2 : 0;
        stamp.Source.X = Alpha;
        stamp.Color = color;
    }

    /// <summary>A glyph from a field of distances.</summary>
    /// <param name="page">The texture that holds the field.</param>
    /// <param name="channel">Its channel there.</param>
    /// <param name="place">Where the whole field goes.</param>
    /// <param name="source">Left, top, right and bottom in the texture, 0 to 1.</param>
    /// <param name="outline">The value along the outline.</param>
    /// <param name="slope">How much the value changes in one unit.</param>
    /// <param name="color">Of the letter, or of its rim.</param>
    /// <param name="slant">How far the top leans to the right, as a share of the height.</param>
    internal void Glyph(
        Texture page, int channel, in Rect place, in Vector4 source, float outline, float slope, Color color, float slant = 0)
    {
        ref var stamp = ref Put(List, EStamp.Glyph, page, place);
        stamp.Up += Frame.X * (place.Height * slant);
        stamp.Source = source;
        stamp.Form.Y = channel;
        stamp.Form.Z = outline;
        stamp.Form.W = slope / Frame.Scale;
        stamp.Color = Fade(color);
    }

    private ref Stamp Put(OverlayList list, EStamp kind, Texture? texture, in Rect place)
    {
        ref var stamp = ref list.Add(kind, texture);
        stamp.Origin = Frame.At(place.X, place.Y);
        stamp.Right = Frame.X * place.Width;
        stamp.Up = Frame.Y * place.Height;
        stamp.Clip = new Vector4(Clip.X, Clip.Y, Clip.Right, Clip.Top);
        return ref stamp;
    }

    private uint Fade(Color color) => color.WithAlpha(color.A * Alpha).ToRgba32();
}
