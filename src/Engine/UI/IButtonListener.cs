namespace Engine.UI;

/// <summary>A view that hears of what is pressed in it. The nearest one above a button is told.</summary>
public interface IButtonListener
{
    void OnButtonEvent(Button button);

    void OnToggleEvent(Toggle toggle);
}
