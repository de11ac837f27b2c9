using Engine.Drawing;

namespace Engine.Overlay;

/// <summary>Stamps that are drawn in one go.</summary>
/// <param name="Start">The first of them.</param>
/// <param name="Count">How many.</param>
/// <param name="Glyphs">The texture of its glyphs.</param>
/// <param name="Pictures">The texture of its pictures.</param>
public readonly record struct OverlayRun(int Start, int Count, Texture? Glyphs, Texture? Pictures);
