using Engine;
using Engine.Overlay;

namespace Ostrel.UI;

/// <summary>The looks that numbers made of pictures can have.</summary>
public sealed class ImageTextSetting : Component
{
    private const string PATH = "Ostrel/ImageText/ImageTextSetting";

    public static ImageTextSetting? Instance => Host.Current.Content.Get<ImageTextSetting>(PATH);

    /// <summary>Each printer keeps its own images; otherwise all share them.</summary>
    public bool SetInnerObjectPool { get; init; }

    public ImageTextModuleOnCanvas BaseImageTextTemplate { get; init; } = null!;

    public IReadOnlyList<ImageTextThemeData> Datas { get; init; } = [];

    public Picture? GetTargetSprite(ImageTextTheme theme, CharacterType character) =>
        Datas.FirstOrDefault(data => data.Theme == theme)?.Characters.ElementAtOrDefault((int)character);

    public Color ColorOf(ImageTextTheme theme) => Datas.FirstOrDefault(data => data.Theme == theme)?.Color ?? Color.White;
}
