using System.Numerics;
using Engine.Drawing;

namespace Engine.Overlay;

/// <summary>A picture that shares its texture with others.</summary>
/// <param name="Texture">The shared one.</param>
/// <param name="Source">Left, top, right and bottom in it, 0 to 1.</param>
public readonly record struct TexturePart(Texture Texture, Vector4 Source)
{
    public static Vector4 Whole => new(0, 0, 1, 1);

    /// <summary>The part of this part that shares of its own sides give, counted like <see cref="Source"/>.</summary>
    public static Vector4 Within(in Vector4 source, in Vector4 shares)
    {
        float width = source.Z - source.X, height = source.W - source.Y;
        return new Vector4(
            source.X + (width * shares.X), source.Y + (height * shares.Y),
            source.X + (width * shares.Z), source.Y + (height * shares.W));
    }
}
