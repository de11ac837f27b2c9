using Engine;
using Engine.Overlay;

namespace Ostrel.UI;

/// <summary>One look of numbers.</summary>
public sealed class ImageTextThemeData : Component
{
    public ImageTextTheme Theme { get; init; }

    /// <summary>In the order of <see cref="CharacterType"/>.</summary>
    public IReadOnlyList<Picture> Characters { get; init; } = [];

    public Color Color { get; init; } = Color.White;
}
