namespace Ostrel.Util.Cheat.Context;

public sealed record CheatButtonContext(string Name, string Description, Action OnClick) : ICheatContext;
