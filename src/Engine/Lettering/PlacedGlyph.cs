namespace Engine.Lettering;

/// <summary>A glyph at its place in a text.</summary>
/// <param name="X">From the anchor of its line.</param>
/// <param name="Y">Its baseline above the middle of the text.</param>
/// <param name="Stroke">How far its own colour reaches over its outline, as a share of the size.</param>
internal readonly record struct PlacedGlyph(Glyph Glyph, float X, float Y, float Size, float Stroke, Color? Color, Color? Rim, bool IsItalic);
