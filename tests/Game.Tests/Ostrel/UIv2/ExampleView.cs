/*
 * Records the presses of its own buttons as text, so that a test can compare them with a list. On
 * creation it fills the title and numbers the slots, which shows that the elements are already
 * bound by then.
 */
using Engine;
using Engine.UI;

namespace Game.Tests.Ostrel.UIv2;

/// <summary>A view as the game has them: its elements come from its template.</summary>
internal sealed class ExampleView : ExampleView_Base
{
    public Color Accent { get; init; }

    public List<string> Pressed { get; } = [];

    public Button Close => BTN_Close;

    public List<Slot> Slots => LIST_CLS_Slot;

    public override void OnButtonEvent(Button button)
    {
        // Buttons are told apart by identity; one that is neither Close nor in a slot gives index
        // -1 and leaves no entry.
        if (button == BTN_Close) Pressed.Add("close");
        else if (LIST_CLS_Slot.FindIndex(slot => slot.BTN_Take == button) is >= 0 and var index) Pressed.Add($"slot {index}");
    }

    protected override void OnCreated()
    {
        TMP_Title.Value = "Made";
        for (int i = 0; i < LIST_CLS_Slot.Count; i++) LIST_CLS_Slot[i].TMP_Value.Value = $"{i}";
    }
}
