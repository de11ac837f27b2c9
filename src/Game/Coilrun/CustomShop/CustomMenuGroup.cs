using Coilrun.Util;
using Engine.Content;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.CustomShop;

/// <summary>The menu of both shops. It stands where a screen has its title.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class CustomMenuGroup : BehaviourBase
{
    private const string PATH_BUTTON = "CustomShop/CustomMenuButton";

    private readonly List<CustomMenuButton> _buttonList = [];

    /// <summary>From left to right. Set by the template like what follows.</summary>
    public IReadOnlyList<ECustomType> TypeList { get; init; } = [];

    public Dock Dock { get; init; } = null!;

    public RectTransform RTF => (RectTransform)Transform;

    /// <param name="unlockTypeSet">Those that the player can open.</param>
    /// <param name="showView">Opens one.</param>
    /// <param name="isAnyNew">Whether something new is in one.</param>
    /// <param name="getMatchesLeft">Until the player can open one that he can't yet.</param>
    public void Init(
        IReadOnlySet<ECustomType> unlockTypeSet,
        Action<ECustomType> showView,
        Func<ECustomType, bool> isAnyNew,
        Func<ECustomType, int> getMatchesLeft)
    {
        if (_buttonList.Count > 0)
        {
            Host.Log.Error("CustomMenuGroup 이미 초기화되었습니다.");
            return;
        }

        foreach (var type in TypeList)
        {
            if (ObjectUtil.OpenView<CustomMenuButton>(PATH_BUTTON, Dock.RTF) is not { } button) return;
            button.Init(type, () => showView(type), () => isAnyNew(type), () => getMatchesLeft(type));
            _buttonList.Add(button);
        }

        ForceRefresh(unlockTypeSet);
        Dock.Init([.. _buttonList]);
    }

    /// <summary>Shows which can be opened.</summary>
    public void ForceRefresh(IReadOnlySet<ECustomType> unlockTypeSet) =>
        _buttonList.ForEach(button => button.SetActive_Lock(!unlockTypeSet.Contains(button.Type)));

    public CustomMenuButton? GetButton(ECustomType type) => _buttonList.Find(button => button.Type == type);

    public void FocusButton(ECustomType type)
    {
        if (GetButton(type) is { } button) Dock.FocusButton(button.Index);
        else Host.Log.Error($"{type} 버튼을 찾을 수 없습니다.");
    }
}
