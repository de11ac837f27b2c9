namespace Ostrel.Util.Cheat.Context;

/// <param name="Name">Unique in its group.</param>
/// <param name="Description">Seen on request.</param>
/// <param name="OnClick">Told what was typed.</param>
/// <param name="OnChangePlaceholder">What the field shows while it is empty; without it, the text that was applied last.</param>
public sealed record CheatInputFieldContext(
    string Name, string Description, Action<string> OnClick, Func<string>? OnChangePlaceholder) : ICheatContext
{
    public E_CheatType CheatType => E_CheatType.InputField;

    public Delegate OnCheatExecute => OnClick;
}
