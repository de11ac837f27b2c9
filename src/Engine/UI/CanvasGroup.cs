using Engine.Motion;

namespace Engine.UI;

/// <summary>Fades an element together with all that it holds, and decides whether it can be used.</summary>
public sealed class CanvasGroup : Component, IFaded
{
    public float Alpha { get; set; } = 1;

    /// <summary>Without it, buttons and the like in the group take presses but do nothing.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Without it, presses go to what lies below.</summary>
    public bool BlocksPointer { get; set; } = true;

    protected override void OnEnabled()
    {
        if (Transform is RectTransform place) place.Group = this;
    }

    protected override void OnDisabled()
    {
        if (Transform is RectTransform place && place.Group == this) place.Group = null;
    }
}
