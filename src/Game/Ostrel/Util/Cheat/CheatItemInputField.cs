using Engine.UI;
using Ostrel.Util.Cheat.Context;

namespace Ostrel.Util.Cheat;

public sealed class CheatItemInputField : BehaviourBase
{
    public CheatHeader Header { get; init; } = null!;

    public InputField InputField { get; init; } = null!;

    /// <summary>Stands in the field while it is empty.</summary>
    public LiveText Placeholder { get; init; } = null!;

    public Button ExecuteButton { get; init; } = null!;

    /// <param name="cheatContext">What it is.</param>
    /// <param name="status">The text that was applied last.</param>
    public void Init(CheatInputFieldContext cheatContext, string status)
    {
        Header.Init(cheatContext.Name, cheatContext.Description);
        Placeholder.Show(cheatContext.OnChangePlaceholder ?? (() => status));
        InputField.Changed += typed => Placeholder.SceneObject.SetActive(typed.Length == 0);
        ExecuteButton.Clicked += _ => Apply(cheatContext);
    }

    private void Apply(CheatInputFieldContext cheatContext)
    {
        string typed = InputField.Value;
        InputField.Value = "";
        if (cheatContext.OnChangePlaceholder is null) Placeholder.Show(() => typed);
        // Last, for it may close the console.
        cheatContext.OnClick(typed);
    }
}
