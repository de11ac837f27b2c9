/*
 * Lists a cheat that is only pressed. Init takes no status, unlike that of the dropdown or slider,
 * because a press leaves no value to remember.
 */
using Engine.UI;
using Ostrel.Util.Cheat.Context;

namespace Ostrel.Util.Cheat;

public sealed class CheatItemButton : BehaviourBase
{
    public CheatHeader Header { get; init; } = null!;

    public Button ExecuteButton { get; init; } = null!;

    public void Init(CheatButtonContext cheatContext)
    {
        Header.Init(cheatContext.Name, cheatContext.Description);
        ExecuteButton.Clicked += _ => cheatContext.OnClick();
    }
}
