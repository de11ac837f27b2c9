/*
 * Shows one of two scene objects and hides the other; PageIndicator makes the dots and sets them
 * whenever the page changes.
 */
using Engine;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>Stands for one page.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class PageDot : Component
{
    public SceneObject Active { get; init; } = null!;

    public SceneObject InActive { get; init; } = null!;

    public void SetActive(bool isActive)
    {
        Active.SetActive(isActive);
        InActive.SetActive(!isActive);
    }
}
