namespace Ostrel.Util.Cheat.Context;

public sealed record CheatSliderContext(string Name, string Description, Action<float> OnClick) : ICheatContext;
