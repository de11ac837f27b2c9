/*
 * Describes an on/off cheat; OnToggle, as registered, runs the game's callback first and then
 * saves the value.
 */
namespace Ostrel.Util.Cheat.Context;

public sealed record CheatCheckboxContext(string Name, string Description, Action<bool> OnToggle) : ICheatContext
{
    public E_CheatType CheatType => E_CheatType.CheckBox;

    public Delegate OnCheatExecute => OnToggle;
}
