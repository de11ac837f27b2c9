/*
 * Describes a read-only cheat; registration wraps the game's callback so that a null becomes
 * "None".
 */
namespace Ostrel.Util.Cheat.Context;

public sealed record CheatLabelContext(string Name, string Description, Func<string> OnUpdate) : ICheatContext
{
    public E_CheatType CheatType => E_CheatType.Label;

    public Delegate OnCheatExecute => OnUpdate;
}
