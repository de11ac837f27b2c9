using Engine.Content;
using SkiaSharp;

namespace Engine.Lettering;

/// <summary>A font in one weight, and how its letters are set.</summary>
internal sealed class Face(SKTypeface typeface, FontStyle style)
{
    // Of the stroke that rounds other letters; more would close the small gaps in these.
    private const float DenseStroke = 0.25f;

    private readonly SKFont _font = new(typeface);
    private Face? _dense;

    public SKTypeface Typeface => typeface;

    public FontStyle Style => style;

    /// <summary>For letters of many lines, such as Chinese ones.</summary>
    public Face Dense => _dense ??= new Face(typeface, style with
    {
        Stroke = style.Stroke * DenseStroke,
        LargeStroke = style.LargeStroke * DenseStroke,
    });

    /// <summary>Whether it can draw a letter. Some fonts list letters for which they hold only an empty outline.</summary>
    public bool Has(int letter)
    {
        ushort id = _font.GetGlyph(letter);
        if (id == 0) return false;
        // Coloured glyphs have none at all.
        using var outline = _font.GetGlyphPath(id);
        return outline is not { IsEmpty: true };
    }
}
