using Engine;

namespace Ostrel.UI;

/// <summary>The images of numbers that wait for their use, for each look and character.</summary>
/// <param name="root">Under which they wait.</param>
public sealed class ImageTextPools(Transform root)
{
    private readonly Dictionary<(ImageTextTheme Theme, CharacterType Character), ImageTextPool> _pools = [];

    /// <summary>An image of a character in its usual size; none when the look hasn't got it.</summary>
    public ImageTextModuleOnCanvas? GetImageTextFromObjectPool(ImageTextTheme theme, CharacterType character, Transform parent)
    {
        if (!_pools.TryGetValue((theme, character), out var pool))
        {
            if (MakePool(theme, character) is not { } made) return null;
            _pools[(theme, character)] = pool = made;
        }

        var image = pool.Get();
        image?.Transform.SetParent(parent, keepWorldPlace: false);
        return image;
    }

    public void Release()
    {
        foreach (var pool in _pools.Values) pool.Clear();
        _pools.Clear();
    }

    private ImageTextPool? MakePool(ImageTextTheme theme, CharacterType character)
    {
        var setting = ImageTextSetting.Instance;
        if (setting?.GetTargetSprite(theme, character) is { } sprite)
            return new ImageTextPool(setting.BaseImageTextTemplate, root, sprite, setting.ColorOf(theme));
        Host.Current.Log.Error($"[ImageTextPools] {theme} has no {character}");
        return null;
    }
}
