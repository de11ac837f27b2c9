using System.Collections;
using Engine;
using Engine.UI;
using Ostrel.Util.Cheat.Context;

namespace Ostrel.Util.Cheat;

/// <summary>The console: the list of its groups, or the cheats of one of them.</summary>
public sealed class CheatView : CheatView_Base
{
    // There are groups of more than a hundred, and each takes a good part of a millisecond: the first frame fills the screen.
    private const int ItemsPerFrame = 8;

    private readonly List<CheatGroupButton> _groupButtons = [];
    private int _lastGroup;
    private Routine? _coShowItems;

    /// <summary>Where the cheats of the open group stand.</summary>
    public Transform CheatItemViewParent => SR_Item.Content!;

    /// <param name="groupInfoList">In this order.</param>
    /// <param name="lastGroup">The place of the one that was opened last.</param>
    /// <param name="onClickGroupButton">Told the place of a group, gives its cheats and the values that were applied last.</param>
    public void Init(
        IReadOnlyList<CheatGroupInfo> groupInfoList,
        int lastGroup,
        Func<int, IReadOnlyList<(CheatItem Item, string Status)>> onClickGroupButton)
    {
        _lastGroup = lastGroup;
        foreach (var (index, groupInfo) in groupInfoList.Index())
        {
            if (Open<CheatGroupButton>(SR_Group.Content!) is not { } button) return;
            _groupButtons.Add(button);
            button.Init(groupInfo, () =>
            {
                _lastGroup = index;
                ShowItemMode(groupInfo.GroupName, onClickGroupButton(index));
            });
        }
    }

    public void SetGroupDescription(int group, string description) => _groupButtons[group].Header.SetDescription(description);

    /// <summary>Opens with the list of the groups.</summary>
    public void Show()
    {
        SceneObject.SetActive(true);
        ShowGroupMode();
    }

    public void Hide()
    {
        RemoveCheatItemViews();
        SceneObject.SetActive(false);
    }

    public void SetCanvasAlpha(float alpha) => CVG_Panel.Alpha = Math.Clamp(alpha, 0, 1);

    public float GetCanvasAlpha() => CVG_Panel.Alpha;

    public override void OnButtonEvent(Button button)
    {
        if (button == BTN_Close) Hide();
        else if (button == BTN_Back) BackToGroupList();
    }

    /// <summary>Shows the list of the groups.</summary>
    public void ShowGroupMode()
    {
        ShowList(SR_Group, BTN_Close, "Cheat Groups");
        foreach (var (index, button) in _groupButtons.Index()) button.Mark.SetActive(index == _lastGroup);
        ResetGroupScrollPosition();
    }

    /// <summary>Shows the cheats of a group.</summary>
    /// <param name="groupName">The heading.</param>
    /// <param name="items">With the values that were applied last.</param>
    public void ShowItemMode(string groupName, IReadOnlyList<(CheatItem Item, string Status)> items)
    {
        RemoveCheatItemViews();
        ShowList(SR_Item, BTN_Back, groupName);
        ResetItemScrollPosition();
        _coShowItems = StartRoutine(Co_ShowItems(items));
    }

    public void BackToGroupList()
    {
        RemoveCheatItemViews();
        ShowGroupMode();
    }

    public void ResetGroupScrollPosition() => SR_Group.Position = 1;

    public void ResetItemScrollPosition() => SR_Item.Position = 1;

    /// <summary>Adds a cheat to the list.</summary>
    /// <param name="cheatItem">Its kind decides on the view.</param>
    /// <param name="status">The value that was applied last, as text.</param>
    public void CreateCheatItemView(CheatItem cheatItem, string status)
    {
        switch (cheatItem.CheatContext)
        {
            case CheatButtonContext button:
                Open<CheatItemButton>(CheatItemViewParent)?.Init(button);
                break;
            case CheatCheckboxContext checkBox:
                Open<CheatItemCheckBox>(CheatItemViewParent)?.Init(checkBox, status);
                break;
            case CheatInputFieldContext inputField:
                Open<CheatItemInputField>(CheatItemViewParent)?.Init(inputField, status);
                break;
            case CheatSliderContext slider:
                Open<CheatItemSlider>(CheatItemViewParent)?.Init(slider, status);
                break;
            case CheatLabelContext label:
                Open<CheatItemLabel>(CheatItemViewParent)?.Init(label);
                break;
            case CheatDropdownContext dropdown:
                Open<CheatItemDropdown>(CheatItemViewParent)?.Init(dropdown, status);
                break;
        }
    }

    public void RemoveCheatItemViews()
    {
        _coShowItems?.Stop();
        foreach (var item in CheatItemViewParent.Children.ToArray()) item.SceneObject.Destroy();
    }

    private static T? Open<T>(Transform parent)
        where T : Component => ObjectUtil.OpenView<T>(typeof(T).Name, parent);

    private IEnumerator Co_ShowItems(IReadOnlyList<(CheatItem Item, string Status)> items)
    {
        foreach (var some in items.Chunk(ItemsPerFrame))
        {
            foreach (var (item, status) in some) CreateCheatItemView(item, status);
            yield return null;
        }
    }

    private void ShowList(ScrollView list, Button wayOut, string header)
    {
        SR_Group.SceneObject.SetActive(list == SR_Group);
        SR_Item.SceneObject.SetActive(list == SR_Item);
        BTN_Close.SceneObject.SetActive(wayOut == BTN_Close);
        BTN_Back.SceneObject.SetActive(wayOut == BTN_Back);
        TMP_Header.Value = header;
    }
}
