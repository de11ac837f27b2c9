using System.Numerics;
using Engine.Drawing;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>Shows a texture, such as what another camera sees.</summary>
public sealed class RawImage : Box
{
    public Texture? Texture { get; set; }

    /// <summary>Shown without a texture, as tiles where <see cref="Source"/> reaches beyond it.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Left, top, right and bottom of the part that shows; 0 to 1 is all of it.</summary>
    public Vector4 Source { get; set; } = TexturePart.Whole;

    protected internal override void Draw(in Pen pen)
    {
        base.Draw(pen);
        var shown = Texture ?? (Picture is null ? null : Host.Pictures.FindPattern(Picture));
        if (shown is not null && Color.A > 0) pen.Picture(shown, Place.Rect, Source, Color, Corner);
    }
}
