using Engine.UI;
using Ostrel.Util.Cheat.Context;

namespace Ostrel.Util.Cheat;

public sealed class CheatItemCheckBox : BehaviourBase
{
    public CheatHeader Header { get; init; } = null!;

    public Toggle Toggle { get; init; } = null!;

    /// <param name="cheatContext">What it is.</param>
    /// <param name="status">The value that was applied last, as text.</param>
    public void Init(CheatCheckboxContext cheatContext, string status)
    {
        Header.Init(cheatContext.Name, cheatContext.Description);
        Toggle.SetQuietly(bool.TryParse(status, out bool isOn) && isOn);
        Toggle.Changed += cheatContext.OnToggle;
    }
}
