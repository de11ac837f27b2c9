namespace Ostrel.Util.Cheat.Context;

public sealed record CheatCheckboxContext(string Name, string Description, Action<bool> OnToggle) : ICheatContext;
