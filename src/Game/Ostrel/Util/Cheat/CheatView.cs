using Engine;
using Engine.UI;
using Ostrel.Util.Cheat.Context;

namespace Ostrel.Util.Cheat;

/// <summary>The console: the list of its groups, or the cheats of one of them.</summary>
public sealed class CheatView : CheatView_Base
{
    /// <param name="groupInfoList">In this order.</param>
    /// <param name="onClickGroupButton">Told the place of the group whose cheats are to be listed.</param>
    public void Init(IReadOnlyList<CheatGroupInfo> groupInfoList, Action<int> onClickGroupButton)
    {
        foreach (var (index, group) in groupInfoList.Index())
        {
            Open<CheatGroupButton>(SR_Group)?.Init(group, () =>
            {
                onClickGroupButton(index);
                ShowItemMode(group.GroupName);
            });
        }
    }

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

    /// <param name="cheatItem">What it is.</param>
    /// <param name="status">The value that was applied last, as text.</param>
    public void CreateCheatItemView(CheatItem cheatItem, string status)
    {
        switch (cheatItem.CheatContext)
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

    public void RemoveCheatItemViews()
    {
        foreach (var item in SR_Item.Content!.Children.ToArray()) item.SceneObject.Destroy();
    }

    public override void OnButtonEvent(Button button)
    {
        if (button == BTN_Close) Hide();
        else if (button == BTN_Back) BackToGroupList();
    }

    private static T? Open<T>(ScrollView list)
        where T : Component => ObjectUtil.OpenView<T>(typeof(T).Name, list.Content);

    private void BackToGroupList()
    {
        RemoveCheatItemViews();
        ShowGroupMode();
    }

    private void ShowGroupMode() => ShowList(SR_Group, BTN_Close, "Cheat Groups");

    private void ShowItemMode(string groupName) => ShowList(SR_Item, BTN_Back, groupName);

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
