using Engine;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>Shows a number in images that stand at their places already, the first digit in the first one.</summary>
public sealed class PrintImageTextWithFixedImageComponents : Component
{
    public IReadOnlyList<Image> PrintImages { get; init; } = [];

    /// <summary>Without a sign. Digits for which there is no image are left out.</summary>
    public void PrintWithFixedImageComponent(int value)
    {
        var digits = ImageTextRules.Split(value, needComma: false);
        for (int i = 0; i < PrintImages.Count; i++)
        {
            PrintImages[i].SceneObject.SetActive(i < digits.Count);
            if (i < digits.Count) PrintImages[i].Picture = ImageTextSetting.Instance?.GetTargetSprite(ImageTextTheme.Theme01, digits[i]);
        }
    }
}
