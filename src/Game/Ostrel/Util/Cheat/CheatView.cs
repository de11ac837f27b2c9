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

    /// <param name="groupNames">In this order.</param>
    /// <param name="lastGroup">The place of the one that was opened last.</param>
    /// <param name="onClickGroupButton">Told the place of a group, gives its cheats and the values that were applied last.</param>
    public void Init(
        IReadOnlyList<string> groupNames,
        int lastGroup,
        Func<int, IReadOnlyList<(ICheatContext CheatContext, string Status)>> onClickGroupButton)
    {
        _lastGroup = lastGroup;
        foreach (var (index, groupName) in groupNames.Index())
        {
            if (Open<CheatGroupButton>(SR_Group) is not { } button) return;
            _groupButtons.Add(button);
            button.Init(groupName, () =>
            {
                _lastGroup = index;
                ShowItemMode(groupName, onClickGroupButton(index));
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

    private static T? Open<T>(ScrollView list)
        where T : Component => ObjectUtil.OpenView<T>(typeof(T).Name, list.Content);

    private IEnumerator Co_ShowItems(IReadOnlyList<(ICheatContext CheatContext, string Status)> items)
    {
        foreach (var some in items.Chunk(ItemsPerFrame))
        {
            foreach (var (cheatContext, status) in some) CreateCheatItemView(cheatContext, status);
            yield return null;
        }
    }

    private void CreateCheatItemView(ICheatContext cheatContext, string status)
    {
        switch (cheatContext)
        {
            case CheatButtonContext button:
                Open<CheatItemButton>(SR_Item)?.Init(button);
                break;
            case CheatCheckboxContext checkBox:
                Open<CheatItemCheckBox>(SR_Item)?.Init(checkBox, status);
                break;
            case CheatInputFieldContext inputField:
                Open<CheatItemInputField>(SR_Item)?.Init(inputField, status);
                break;
            case CheatSliderContext slider:
                Open<CheatItemSlider>(SR_Item)?.Init(slider, status);
                break;
            case CheatLabelContext label:
                Open<CheatItemLabel>(SR_Item)?.Init(label);
                break;
            case CheatDropdownContext dropdown:
                Open<CheatItemDropdown>(SR_Item)?.Init(dropdown, status);
                break;
        }
    }

    private void RemoveCheatItemViews()
    {
        _coShowItems?.Stop();
        foreach (var item in SR_Item.Content!.Children.ToArray()) item.SceneObject.Destroy();
    }

    private void BackToGroupList()
    {
        RemoveCheatItemViews();
        ShowGroupMode();
    }

    private void ShowGroupMode()
    {
        ShowList(SR_Group, BTN_Close, "Cheat Groups");
        foreach (var (index, button) in _groupButtons.Index()) button.Mark.SetActive(index == _lastGroup);
    }

    private void ShowItemMode(string groupName, IReadOnlyList<(ICheatContext CheatContext, string Status)> items)
    {
        ShowList(SR_Item, BTN_Back, groupName);
        _coShowItems = StartRoutine(Co_ShowItems(items));
    }

    private void ShowList(ScrollView list, Button wayOut, string header)
    {
        SR_Group.SceneObject.SetActive(list == SR_Group);
        SR_Item.SceneObject.SetActive(list == SR_Item);
        BTN_Close.SceneObject.SetActive(wayOut == BTN_Close);
        BTN_Back.SceneObject.SetActive(wayOut == BTN_Back);
        TMP_Header.Value = header;
        list.Position = 1;
    }
}
