/*
 * Draws the printer's handlers anew in each Draw, but sets their glyphs only when needed. The
 * finished layout is kept on the handler, which drops it when its text changes, as the printer
 * does when the font size changes. Lines has to be assigned before the first Draw.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Lettering;
using Engine.Overlay;
using Engine.UI;

namespace Ostrel.Util;

/// <summary>Writes lines one below the other in the upper left corner of the screen, each in a colour of its own.</summary>
public sealed class ScreenLogView : Widget
{
    private const float Border = 15 / Canvases.PixelsPerUnit;
    private const float Shadow = 2 / Canvases.PixelsPerUnit;

    /// <summary>
    /// One number fills both X and Y, so the four offsets are the diagonal corners around the text.
    /// </summary>
    private static readonly Vector2[] ShadowOffsets = [new(-Shadow), new(-Shadow, Shadow), new(Shadow, -Shadow), new(Shadow)];

    private static readonly Color[] Colors =
        [new(1, 0.92f, 0.016f), new(0, 1, 1), new(0, 1, 0), new(1, 0, 1), Color.White, new(0, 0, 1)];

    /// <summary>What it writes, and how large.</summary>
    public ScreenLogPrinter Lines { get; set; } = null!;

    private float FontSize => Lines.FontSize / Canvases.PixelsPerUnit;

    protected override void Draw(in Pen pen)
    {
        float covered = (Screen.Height - Host.Canvases.SafeArea.Top) / Canvases.PixelsPerUnit;
        float pitch = Lines.SpacingNormal * Screen.Height / Canvases.PixelsPerUnit;
        var place = new Vector2(Place.Rect.X + Border, Place.Rect.Top - covered - Border - (FontSize / 2));
        for (int i = 0; i < Lines.Handlers.Count; i++, place.Y -= pitch)
        {
            var layout = Lines.Handlers[i].Layout ??= Set(Lines.Handlers[i]);
            foreach (var offset in ShadowOffsets) layout.Draw(pen, Rect.Around(place + offset, Vector2.Zero), Color.Black);
            // Drawn after the shadows so that it lies over them. The colours repeat: with six of
            // them, the line at index 6 has the first again.
            layout.Draw(pen, Rect.Around(place, Vector2.Zero), Colors[i % Colors.Length]);
        }
    }

    private TextLayout Set(PrinterHandler line) =>
        Host.Texts.Set(new TextRequest($"[{line.Key}] {line.Log}", FontSize) { Align = EAlign.Left, IsPlain = true });
}
