using Engine;
using Engine.Content;
using Engine.Overlay;
using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>The picture of a pack of coins or gems, on a ground that gets more precious with its size.</summary>
public sealed class PackPicture : Component
{
    public Image Icon { get; init; } = null!;

    public Box Card { get; init; } = null!;

    public SceneObject Best { get; init; } = null!;

    public Text Total { get; init; } = null!;

    public Text Usual { get; init; } = null!;

    /// <summary>Of the card, from the smallest pack to the largest.</summary>
    public IReadOnlyList<string> Paints { get; init; } = [];

    /// <param name="path">Of the pictures, each with its size behind it.</param>
    /// <param name="size">From 1.</param>
    public void Show(string path, int size)
    {
        if (Host.Content.Get<Picture>($"{path}{size}") is { } picture) Icon.Picture = picture;
        string paint = Paints[Math.Min(size, Paints.Count) - 1];
        var theme = Host.Content.Theme;
        Card.Surface = theme.Find<SurfaceStyle>($"card-{paint}");
        Total.Style = theme.Find<TextStyle>($"number-{paint}");
        Usual.Style = theme.Find<TextStyle>($"text-{paint}");
        Best.SetActive(size == Paints.Count);
    }
}
