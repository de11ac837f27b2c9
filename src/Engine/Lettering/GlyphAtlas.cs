/*
 * Turns a typeface and glyph id into a Glyph that tells where in a texture it lies, drawing it at
 * the first request and answering from _glyphs afterwards. Outlines become distance fields, which
 * Keep writes into one colour channel of the current page; glyphs without an outline go as
 * pictures to _pictures. FindRoom moves _page, _packer and _channel on together. Nothing is locked
 * here: TextSetter calls Find under its own gate.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Overlay;
using SkiaSharp;

namespace Engine.Lettering;

/// <summary>Draws each glyph once and keeps it. A page holds four layers of glyphs, one in each colour channel.</summary>
internal sealed class GlyphAtlas
{
    private const int Side = 1024;
    private const int Channels = 4;

    // Colour glyphs come in one size from their font.
    private const int PictureEm = 96;

    private static readonly Glyph Blank = new(null, 0, default);

    private readonly Dictionary<(SKTypeface Typeface, ushort Id), Glyph> _glyphs = [];
    private readonly Atlas _pictures = new(Side);
    private readonly List<Texture> _pages = [];
    private Texture? _page;
    private ShelfPacker _packer = new(Side, Side);
    /// <summary>
    /// Begins past the last channel, so the first FindRoom skips the packer and opens a page before
    /// Keep reads _page.
    /// </summary>
    private int _channel = Channels;

    public Glyph Find(SKTypeface typeface, ushort id)
    {
        if (!_glyphs.TryGetValue((typeface, id), out var glyph)) _glyphs[(typeface, id)] = glyph = Draw(typeface, id);
        return glyph;
    }

    /// <summary>Lets go of all glyphs for good.</summary>
    public void Release()
    {
        // _glyphs still points into the released textures, so Find must not follow, not even from
        // another TextLibrary that shares this atlas.
        foreach (var page in _pages) page.Release();
        _pictures.Release();
    }

    private Glyph Draw(SKTypeface typeface, ushort id)
    {
        using var font = new SKFont(typeface, DistanceField.Em) { Hinting = SKFontHinting.None };
        using var outline = font.GetGlyphPath(id);
        // Null means that the font has no outline for it, as with emoji; an empty outline is a
        // blank.
        if (outline is null) return DrawPicture(typeface, id);
        return outline.IsEmpty ? Blank : Keep(DistanceField.Of(outline));
    }

    private Glyph Keep(DistanceField field)
    {
        var bounds = field.Bounds;
        var (x, y) = FindRoom(bounds.Width, bounds.Height);
        var pixels = _page!.Pixels!;
        // Four bytes a pixel, one for each layer: x 10, y 2 in channel 1 is byte (2 * 1024 + 10) *
        // 4 + 1 = 8233. The other three bytes stay as they are.
        for (int row = 0; row < bounds.Height; row++)
            for (int column = 0; column < bounds.Width; column++)
                pixels[((((y + row) * Side) + x + column) * 4) + _channel] = field[column, row];
        _page.MarkChanged(y, bounds.Height);
        var source = new Vector4(x, y, x + bounds.Width, y + bounds.Height) / Side;
        return new Glyph(new TexturePart(_page, source), _channel, InEms(bounds, DistanceField.Em));
    }

    private (int X, int Y) FindRoom(int width, int height)
    {
        if (_channel < Channels && _packer.Place(width, height) is { } free) return free;
        _packer = new ShelfPacker(Side, Side);
        // A full layer is not tried again. Channels 1 to 3 follow on the same page, then a new
        // page starts at 0.
        if (++_channel >= Channels)
        {
            _channel = 0;
            _pages.Add(_page = Texture.Blank(Side, Side));
        }

        return _packer.Place(width, height) ?? throw new InvalidOperationException("A glyph is larger than a whole page");
    }

    private Glyph DrawPicture(SKTypeface typeface, ushort id)
    {
        using var font = new SKFont(typeface, PictureEm);
        font.MeasureText([id], out var measured);
        var bounds = SKRectI.Ceiling(measured);
        if (bounds.IsEmpty) return Blank;
        using var text = new SKTextBlobBuilder();
        text.AddRun([id], font, new SKPoint(-bounds.Left, -bounds.Top));
        using var blob = text.Build();
        using var paint = new SKPaint();
        var part = _pictures.Add(bounds.Width, bounds.Height, canvas => canvas.DrawText(blob, 0, 0, paint));
        return new Glyph(part, Glyph.Picture, InEms(bounds, PictureEm));
    }

    /// <summary>
    /// Skia counts down from the baseline, Box counts up, so the bottom edge becomes Y: top -72 and
    /// bottom 12 at 96 give Y -0.125 and height 0.875.
    /// </summary>
    private static Rect InEms(SKRectI bounds, float em) =>
        new(bounds.Left / em, -bounds.Bottom / em, bounds.Width / em, bounds.Height / em);
}
