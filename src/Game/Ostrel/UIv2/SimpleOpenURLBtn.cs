/*
 * Listens to its Button while it is enabled and hands Url to the device at a press.
 */
using Engine;
using Engine.UI;

namespace Ostrel.UIv2;

/// <summary>Opens a web address when its button is pressed.</summary>
public sealed class SimpleOpenURLBtn : Component
{
    public string Url { get; init; } = "";

    /// <summary>
    /// Must be set before the component is enabled, since OnEnabled subscribes to it.
    /// </summary>
    public Button Button { get; init; } = null!;

    public void OnClickButton_OpenUrlEvent(Button button)
    {
        if (button == Button && Url.Length > 0) Host.Device.OpenLink(Url);
    }

    protected override void OnEnabled() => Button.Clicked += OnClickButton_OpenUrlEvent;

    protected override void OnDisabled() => Button.Clicked -= OnClickButton_OpenUrlEvent;
}
