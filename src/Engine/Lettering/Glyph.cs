using Engine.Overlay;

namespace Engine.Lettering;

/// <summary>One glyph of a font as it lies in a texture. Measures are shares of the font's size.</summary>
/// <param name="Part">Its place in the texture; none for blanks.</param>
/// <param name="Channel">The colour channel that holds its field of distances, or <see cref="Picture"/>.</param>
/// <param name="Box">What the texture's part covers, from the start of the glyph on the baseline.</param>
internal sealed record Glyph(TexturePart? Part, int Channel, Rect Box)
{
    /// <summary>Instead of a channel: the glyph is a coloured picture, as emoji are.</summary>
    public const int Picture = -1;
}
