/*
 * Describes a press-only cheat; CheatView picks the row by this record's type, not by CheatType.
 */
namespace Ostrel.Util.Cheat.Context;

public sealed record CheatButtonContext(string Name, string Description, Action OnClick) : ICheatContext
{
    public E_CheatType CheatType => E_CheatType.Button;

    public Delegate OnCheatExecute => OnClick;
}
