using System.Numerics;
using Engine.Overlay;

namespace Engine.Lettering;

/// <summary>A text whose glyphs have their places. It is set once and drawn until it changes.</summary>
public sealed class TextLayout
{
    // Of the size. The rim is drawn twice, the second one lower, as if the letters had an edge.
    private const float RimWidth = 0.075f;
    private const float RimDrop = 0.75f;
    private const float ThinnestRim = 2.5f;

    // Leaves the outermost step of the distances for a smooth border.
    private const float WidestGrowth = DistanceField.Reach - 0.012f;

    private const float Slant = 0.2f;

    private readonly PlacedGlyph[] _glyphs;

    internal TextLayout(PlacedGlyph[] glyphs, Vector2 size, EAlign align, float fontSize)
    {
        _glyphs = glyphs;
        Size = size;
        Align = align;
        FontSize = fontSize;
    }

    /// <summary>The longest line and the height of all.</summary>
    public Vector2 Size { get; }

    public float FontSize { get; }

    /// <summary>Whether a line was too short for a word, so that the next one goes on with it.</summary>
    public bool CutsWords { get; init; }

    /// <summary>Left and right as they are seen.</summary>
    public EAlign Align { get; }

    /// <summary>What can be pressed, from the anchor of its line and the upper end of the text.</summary>
    internal (string Link, Rect Area)[] Links { get; init; } = [];

    /// <param name="pen">Draws in the same units as the text.</param>
    /// <param name="place">The box in which the lines are aligned; the middle of the text lies in its middle.</param>
    /// <param name="color">Of letters that have no other.</param>
    /// <param name="rim">Around letters that have no other. None leaves all without.</param>
    /// <param name="scale">Makes it smaller to fit.</param>
    public void Draw(in Pen pen, in Rect place, Color color, Color? rim = null, float scale = 1)
    {
        var reach = Size * scale + new Vector2(FontSize * 0.4f);
        // Aligned to a side it may lie anywhere in the box.
        var covered = Rect.Around(place.Center, Align == EAlign.Center ? reach : Vector2.Max(reach, place.Size));
        if (!pen.Sees(covered)) return;
        var anchor = AnchorIn(place);
        if (rim is { } around)
        {
            // It lies below the letters too, so it has to fade ahead of them.
            around = around.WithAlpha(around.A * color.A * color.A);
            DrawRim(pen, anchor, around, scale, 0);
            DrawRim(pen, anchor, around, scale, RimDrop);
        }

        foreach (ref readonly var glyph in _glyphs.AsSpan())
        {
            var tint = glyph.Color ?? color;
            // A colour of a stretch of text fades with the text.
            if (glyph.Color is not null) tint = tint.WithAlpha(tint.A * color.A);
            Draw(pen, glyph, anchor, scale, tint, glyph.Stroke);
        }
    }

    /// <summary>What the tag around a point says, or none; for a text that is drawn in that place and scale.</summary>
    public string? FindLink(Vector2 point, in Rect place, float scale = 1)
    {
        var onText = ((point - AnchorIn(place)) / scale) - new Vector2(0, Size.Y / 2);
        return Array.Find(Links, one => one.Area.Contains(onText)).Link;
    }

    private Vector2 AnchorIn(in Rect place) =>
        new(Align switch { EAlign.Left => place.X, EAlign.Right => place.Right, _ => place.Center.X }, place.Center.Y);

    private static void Draw(in Pen pen, in PlacedGlyph placed, Vector2 anchor, float scale, Color color, float growth)
    {
        var (glyph, size) = (placed.Glyph, placed.Size * scale);
        if (glyph.Part is not { } part) return;
        var place = new Rect(
            anchor.X + (placed.X * scale) + (glyph.Box.X * size), anchor.Y + (placed.Y * scale) + (glyph.Box.Y * size),
            glyph.Box.Width * size, glyph.Box.Height * size);
        if (glyph.Channel == Glyph.Picture)
        {
            pen.Picture(part.Texture, place, part.Source, Color.White.WithAlpha(color.A));
            return;
        }

        const float Slope = 1 / (2 * DistanceField.Reach);
        float outline = 0.5f - (MathF.Min(growth, WidestGrowth) * Slope);
        pen.Glyph(part.Texture, glyph.Channel, place, part.Source, outline, Slope / size, color, placed.IsItalic ? Slant : 0);
    }

    private void DrawRim(in Pen pen, Vector2 anchor, Color color, float scale, float drop)
    {
        foreach (ref readonly var glyph in _glyphs.AsSpan())
        {
            if (glyph.Glyph.Channel == Glyph.Picture) continue;
            float rim = MathF.Max(RimWidth, ThinnestRim / glyph.Size);
            var lower = new Vector2(anchor.X, anchor.Y - (drop * rim * glyph.Size * scale));
            Draw(pen, glyph, lower, scale, glyph.Rim ?? color, glyph.Stroke + rim);
        }
    }
}
