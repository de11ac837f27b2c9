using Engine;
using Engine.UI;

namespace Ostrel.Util.Cheat;

public sealed class CheatGroupButton : BehaviourBase
{
    public CheatHeader Header { get; init; } = null!;

    public Button GroupButton { get; init; } = null!;

    /// <summary>Seen on the group that was opened last.</summary>
    public SceneObject Mark { get; init; } = null!;

    public void Init(CheatGroupInfo groupInfo, Action onClickGroupTab)
    {
        // So that it can be pressed by its name, as every other button.
        SceneObject.Name = groupInfo.GroupName;
        Header.Init(groupInfo.GroupName, groupInfo.Description);
        GroupButton.Clicked += _ => onClickGroupTab();
    }
}
