namespace Engine.UI;

/// <summary>Shows what its element holds only inside of the element.</summary>
public sealed class Mask : Component
{
    protected override void OnEnabled()
    {
        if (Transform is RectTransform place) place.Mask = this;
    }

    protected override void OnDisabled()
    {
        if (Transform is RectTransform place && place.Mask == this) place.Mask = null;
    }
}
