using Coilrun.FeedShop;
using Coilrun.Lobby;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.CustomShop;

/// <summary>Where the player dresses his snake: the skin shop and the feed shop share a tab of the lobby, and a small menu.</summary>
public sealed class CustomShopManager : SingletonBase<CustomShopManager>
{
    private const string PATH_MENU_GROUP = "CustomShop/CustomMenuGroup";
    private const string KEY_UNLOCK = "key_custom_shop_unlock";

    private static readonly LogClassPrinter Printer = new("CustomShopManager", "BBBBBB");
    private static readonly SaveFile<Dictionary<string, List<string>>> Saved = new("custom_shop_data");
    private static readonly ECustomType[] Types = [.. Enum.GetValues<ECustomType>().Where(static type => type != ECustomType.Unknown)];

    private readonly HashSet<ECustomType> _unlockTypeSet = [ECustomType.Skin];
    private RectTransform? _viewParent;
    private CustomMenuGroup? _menuGroup;

    /// <summary>The page with the looks of feed is still shut, and the player has never been there.</summary>
    public bool NeedFeedGuide => !IsUnlocked(ECustomType.Feed) && FeedShopManager.Instance.ShowCount == 0;

    /// <param name="onEquipSkin">Dresses the snake on the field.</param>
    /// <param name="onEquipFeed">Shows what the snake on the field has of it.</param>
    public void Init(Action<SkinItem> onEquipSkin, Action onEquipFeed)
    {
        Load();
        FeedShopManager.Instance.Init(onEquipFeed);
        // His record of open pages may be lost, but who has been there may go there.
        if (FeedShopManager.Instance.ShowCount > 0) _unlockTypeSet.Add(ECustomType.Feed);
        SkinShopManager.Instance.Init(onEquipSkin);
        LobbyManager.Instance.Add(ELobbyButtonType.CustomShop, new CustomShopTab());
    }

    /// <param name="addNewProfileItem">Makes the picture of a new skin or feed look one that the player can choose as his own.</param>
    public void RegisterAddNewProfileItem(Action<EProfileItemType, int> addNewProfileItem)
    {
        FeedShopManager.Instance.RegisterAddNewProfileItem(addNewProfileItem);
        SkinShopManager.Instance.RegisterAddNewProfileItem(addNewProfileItem);
    }

    /// <inheritdoc cref="SkinShopManager.AutoFixVipSkins"/>
    public void AutoFixVipSkins(bool isVip) => SkinShopManager.Instance.AutoFixVipSkins(isVip);

    /// <param name="viewParent">Where both shops belong.</param>
    /// <param name="type">The one to begin with.</param>
    public void Show(RectTransform viewParent, ECustomType type)
    {
        _viewParent = viewParent;
        ShowView(type);
    }

    public void Hide() => HideAllView(ECustomType.Unknown);

    /// <summary>Something was got and not looked at yet.</summary>
    public bool IsAnyNew() => Array.Exists(Types, IsAnyNew);

    public bool IsAnyNew(ECustomType type) => type switch
    {
        ECustomType.Skin => SkinShopManager.Instance.IsAnyNewSkin,
        ECustomType.Feed => FeedShopManager.Instance.IsAnyNewFeed,
        _ => false,
    };

    public bool IsUnlocked(ECustomType type) => _unlockTypeSet.Contains(type);

    /// <summary>Opens a page with its show.</summary>
    public void UnlockButton(ECustomType type)
    {
        if (_menuGroup.IsGone())
        {
            Printer.Error("UnlockButton", "메뉴 그룹이 초기화되지 않았습니다.");
            return;
        }

        if (IsUnlocked(type))
        {
            Printer.Error("UnlockButton", $"{type} 버튼이 이미 해금되었습니다.");
            return;
        }

        if (_menuGroup.GetButton(type) is not { } button)
        {
            Printer.Error("UnlockButton", $"{type} 버튼을 찾을 수 없습니다.");
            return;
        }

        Unlock(type);
        Present(_menuGroup, button);
    }

    /// <summary>Opens a page without a show.</summary>
    public void ForceUnlockButton(ECustomType type)
    {
        Unlock(type);
        if (!_menuGroup.IsGone()) _menuGroup.ForceRefresh(_unlockTypeSet);
        FeedShopManager.Instance.ForceUnlock();
    }

    /// <summary>Shows once more how a shop opens.</summary>
    public void UnlockButton_Cheat(ECustomType type)
    {
        if (!_menuGroup.IsGone() && _menuGroup.GetButton(type) is { } button) Present(_menuGroup, button);
    }

    private void Present(CustomMenuGroup menu, CustomMenuButton button) =>
        CustomShopUtil.ShowUnlockView(button.Type, button.CenterTF, () =>
        {
            if (menu.IsGone()) return;
            menu.ForceRefresh(_unlockTypeSet);
            // By the counters the player may have gone to the shop meanwhile. Nobody could follow a guide to a hidden button.
            if (!button.IsActiveAndEnabled) return;
            menu.FocusButton(button.Type);
            button.Guide();
        });

    private void ShowView(ECustomType type)
    {
        if (_viewParent.IsGone()) return;
        HideAllView(type);
        if (_menuGroup.IsGone() && !TryCreateMenu(_viewParent)) return;
        switch (type)
        {
            case ECustomType.Skin:
                SkinShopManager.Instance.Show(_viewParent, _menuGroup!);
                break;
            case ECustomType.Feed:
                FeedShopManager.Instance.Show(_viewParent, _menuGroup!);
                break;
            default:
                Printer.Error("ShowView", $"{type}은 존재하지 않습니다.");
                return;
        }

        _menuGroup!.FocusButton(type);
    }

    private bool TryCreateMenu(RectTransform parent)
    {
        _menuGroup = ObjectUtil.OpenView<CustomMenuGroup>(PATH_MENU_GROUP, parent);
        _menuGroup?.Init(_unlockTypeSet, ShowView, IsAnyNew, GetMatchesLeft);
        return _menuGroup is not null;
    }

    // The lobby opens the shop for feed after so many.
    private static int GetMatchesLeft(ECustomType type) =>
        type == ECustomType.Feed ? Math.Max(0, RemoteConfig.FS_ATTEMPT.RemoteConfigAsInt() - UserDataManager.Stage.TotalAttempt) : 0;

    private static void HideAllView(ECustomType exceptionType)
    {
        if (exceptionType != ECustomType.Feed) FeedShopManager.Instance.Hide();
        if (exceptionType != ECustomType.Skin) SkinShopManager.Instance.Hide();
    }

    private void Unlock(ECustomType type)
    {
        _unlockTypeSet.Add(type);
        if (Saved.Save(new Dictionary<string, List<string>> { [KEY_UNLOCK] = [.. _unlockTypeSet.Select(static open => open.ToString())] }))
            Printer.Log("Save", "저장 성공");
    }

    private void Load()
    {
        if (Saved.Load().GetValueOrDefault(KEY_UNLOCK) is not { } names) return;
        foreach (string name in names)
            if (Enum.TryParse(name, out ECustomType type) && Types.Contains(type)) _unlockTypeSet.Add(type);
        Printer.Log("Load", "불러오기 성공");
    }
}
