namespace Engine.Drawing;

/// <summary>Flat pictures in the world that share a texture: particles, trails, glyphs.</summary>
public sealed class QuadBatch(Texture? texture, bool isOnTop)
{
    public Texture? Texture { get; } = texture;

    /// <summary>Drawn over everything, in the order in which they were added. Otherwise nearer things hide them.</summary>
    public bool IsOnTop { get; } = isOnTop;

    /// <summary>Four corners a quad, counter-clockwise from the lower left as the camera sees it.</summary>
    public FlatList<QuadCorner> Corners { get; } = new();
}
