namespace Ostrel.Util.Cheat.Context;

/// <param name="Name">Unique in its group.</param>
/// <param name="Description">Seen on request.</param>
/// <param name="StringOptions">What can be chosen.</param>
/// <param name="DefaultIndex">Chosen until another one has been applied.</param>
/// <param name="OnCheatExecute">Told the place of the chosen one.</param>
public sealed record CheatDropdownContext(
    string Name, string Description, IReadOnlyList<string> StringOptions, int DefaultIndex, Action<int> OnCheatExecute) : ICheatContext
{
    public E_CheatType CheatType => E_CheatType.Dropdown;

    Delegate ICheatContext.OnCheatExecute => OnCheatExecute;
}
