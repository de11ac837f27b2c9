/*
 * Lists a cheat's options and applies the chosen one only when the execute button is pressed; the
 * callback gets its index, not its text.
 */
using Engine.UI;
using Ostrel.Util.Cheat.Context;

namespace Ostrel.Util.Cheat;

public sealed class CheatItemDropdown : BehaviourBase
{
    public CheatHeader Header { get; init; } = null!;

    public Dropdown Dropdown { get; init; } = null!;

    public Button ExecuteButton { get; init; } = null!;

    /// <param name="cheatContext">What it is.</param>
    /// <param name="status">The place of the option that was applied last, as text.</param>
    public void Init(CheatDropdownContext cheatContext, string status)
    {
        Header.Init(cheatContext.Name, cheatContext.Description);
        var options = cheatContext.StringOptions;
        Dropdown.SetOptions(options);
        // With three options, a status of "2" selects the last one; "3", "-1" or an empty status
        // falls back to DefaultIndex, which registration has clamped into the list.
        bool isKnown = int.TryParse(status, out int index) && index >= 0 && index < options.Count;
        Dropdown.SetQuietly(isKnown ? index : cheatContext.DefaultIndex);
        ExecuteButton.Clicked += _ => cheatContext.OnCheatExecute(Dropdown.Index);
    }
}
