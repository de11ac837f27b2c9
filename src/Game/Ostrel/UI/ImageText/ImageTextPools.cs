using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Ostrel.UI;

/// <summary>The images of numbers that wait for their use, for each look and character.</summary>
/// <param name="root">Under which they wait.</param>
public sealed class ImageTextPools(Transform root)
{
    private readonly Dictionary<(ImageTextTheme Theme, CharacterType Character), (ObjectPool<Image> Images, Color Color)> _pools = [];

    /// <summary>An image of a character in its usual size; none when the look hasn't got it.</summary>
    public Image? GetImageTextFromObjectPool(ImageTextTheme theme, CharacterType character, Transform parent)
    {
        if (!_pools.TryGetValue((theme, character), out var pool))
        {
            if (MakePool(theme, character) is not { } made) return null;
            _pools[(theme, character)] = pool = made;
        }

        if (pool.Images.Get() is not { } image) return null;
        image.Color = pool.Color;
        image.Transform.SetParent(parent, keepWorldPlace: false);
        image.SetNativeSize();
        image.SceneObject.SetActive(true);
        return image;
    }

    /// <summary>One that went with its printer is forgotten.</summary>
    public void Return(Image image)
    {
        bool isGone = image.IsGone();
        if (!isGone) image.Transform.SetParent(root, keepWorldPlace: false);
        foreach (var (images, _) in _pools.Values)
        {
            if (isGone) images.Terminate(image);
            else images.Return(image);
        }
    }

    public void Release()
    {
        foreach (var (images, _) in _pools.Values) images.Clear();
        _pools.Clear();
    }

    private (ObjectPool<Image> Images, Color Color)? MakePool(ImageTextTheme theme, CharacterType character)
    {
        var setting = ImageTextSetting.Instance;
        if (setting?.BaseImageTextTemplate.Get<Image>() is not { } template || setting.GetTargetSprite(theme, character) is not { } picture)
        {
            Host.Current.Log.Error($"[ImageTextPools] {theme} has no {character}");
            return null;
        }

        return (new ObjectPool<Image>(template, root, image => image.Picture = picture, capacity: 1), setting.ColorOf(theme));
    }
}
