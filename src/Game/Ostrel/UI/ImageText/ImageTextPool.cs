using Engine;
using Engine.Overlay;
using Ostrel.Util;

namespace Ostrel.UI;

/// <summary>The images of one character in one look that wait for their use.</summary>
public sealed class ImageTextPool(ImageTextModuleOnCanvas template, Transform parent, Picture sprite, Color color)
    : ObjectPool<ImageTextModuleOnCanvas>(template, parent, image => image.Picture = sprite, capacity: 1)
{
    // Whoever had it last may have changed both.
    protected override void OnGet(ImageTextModuleOnCanvas item)
    {
        item.Color = color;
        item.SetNativeSize();
    }
}
