using Engine.UI;

namespace Ostrel.Util.Cheat;

/// <summary>The name of a cheat or a group, and behind a button what it is for.</summary>
public sealed class CheatHeader : BehaviourBase
{
    public Text NameText { get; init; } = null!;

    public Button InfoButton { get; init; } = null!;

    /// <summary>The panel, which a press closes again.</summary>
    public Button Description { get; init; } = null!;

    public Text DescriptionText { get; init; } = null!;

    public void Init(string name, string description)
    {
        NameText.Value = name;
        SetDescription(description);
        InfoButton.Clicked += Toggle;
        Description.Clicked += Toggle;
    }

    public void SetDescription(string description)
    {
        DescriptionText.Value = description;
        InfoButton.SceneObject.SetActive(description.Length > 0);
    }

    private void Toggle(Button button) => Description.SceneObject.SetActive(!Description.SceneObject.ActiveSelf);
}
