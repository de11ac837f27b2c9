using Engine;
using Engine.UI;

namespace Ostrel.Util.Cheat;

public sealed class CheatGroupButton : BehaviourBase
{
    public CheatHeader Header { get; init; } = null!;

    public Button GroupButton { get; init; } = null!;

    /// <summary>Seen on the group that was opened last.</summary>
    public SceneObject Mark { get; init; } = null!;

    public void Init(string groupName, Action onClickGroupTab)
    {
        // So that it can be pressed by its name, as every other button.
        SceneObject.Name = groupName;
        Header.Init(groupName, "");
        GroupButton.Clicked += _ => onClickGroupTab();
    }
}
