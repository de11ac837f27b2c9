using Engine;
using Engine.Content;
using Engine.UI;

namespace Ostrel.UIv2;

/// <summary>
/// The base of every view. What is pressed in it arrives here, except in a view that it holds;
/// a view compares the button with its own.
/// </summary>
[OwnPlace(typeof(AreaTransform))]
public abstract class UIBase : Component, IClickEventable
{
    public virtual void OnButtonEvent(Button button)
    {
    }

    public virtual void OnToggleEvent(Toggle toggle)
    {
    }
}
