namespace Ostrel.Util.Cheat.Context;

public sealed record CheatLabelContext(string Name, string Description, Func<string> OnUpdate) : ICheatContext;
