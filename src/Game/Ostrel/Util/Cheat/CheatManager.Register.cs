using Ostrel.Util.Cheat.Context;

namespace Ostrel.Util.Cheat;

// Each kind of cheat has a form for a group of the game and one for the group of the app. Both give the cheat's number, or -1
// when it can't be had.
public sealed partial class CheatManager<T_Group>
{
    private const int None = -1;

    public int RegisterButton(T_Group groupType, string name, string description, Action onCheatExecute) =>
        RegisterButton(groupType.ToString(), name, description, onCheatExecute);

    public int RegisterButton_AppInfo(string name, string description, Action onCheatExecute) =>
        RegisterButton(APP_INFO_NAME, name, description, onCheatExecute);

    /// <param name="groupType">Where it is listed.</param>
    /// <param name="name">Unique in its group.</param>
    /// <param name="description">Seen on request.</param>
    /// <param name="onCheatExecute">Told what it is switched to.</param>
    /// <param name="isFirstCall">Applies the remembered value now, that is at every start.</param>
    public int RegisterCheckBox(
        T_Group groupType, string name, string description, Action<bool> onCheatExecute, bool isFirstCall = false) =>
        RegisterCheckBox(groupType.ToString(), name, description, onCheatExecute, isFirstCall);

    public int RegisterCheckBox_AppInfo(string name, string description, Action<bool> onCheatExecute, bool isFirstCall = false) =>
        RegisterCheckBox(APP_INFO_NAME, name, description, onCheatExecute, isFirstCall);

    /// <param name="groupType">Where it is listed.</param>
    /// <param name="name">Unique in its group.</param>
    /// <param name="description">Seen on request.</param>
    /// <param name="onCheatExecute">Told what was typed.</param>
    /// <param name="onChangePlaceholder">What the empty field shows; without it, the text that was applied last.</param>
    public int RegisterInputField(
        T_Group groupType, string name, string description, Action<string> onCheatExecute, Func<string>? onChangePlaceholder = null) =>
        RegisterInputField(groupType.ToString(), name, description, onCheatExecute, onChangePlaceholder);

    public int RegisterInputField_AppInfo(
        string name, string description, Action<string> onCheatExecute, Func<string>? onChangePlaceholder = null) =>
        RegisterInputField(APP_INFO_NAME, name, description, onCheatExecute, onChangePlaceholder);

    /// <param name="groupType">Where it is listed.</param>
    /// <param name="name">Unique in its group.</param>
    /// <param name="description">Seen on request.</param>
    /// <param name="onCheatExecute">Told the position from 0 to 1.</param>
    /// <param name="isFirstCall">Applies the remembered value now, that is at every start.</param>
    public int RegisterSlider(
        T_Group groupType, string name, string description, Action<float> onCheatExecute, bool isFirstCall = false) =>
        RegisterSlider(groupType.ToString(), name, description, onCheatExecute, isFirstCall);

    public int RegisterSlider_AppInfo(string name, string description, Action<float> onCheatExecute, bool isFirstCall = false) =>
        RegisterSlider(APP_INFO_NAME, name, description, onCheatExecute, isFirstCall);

    public int RegisterLabel(T_Group groupType, string name, string description, Func<string?> onCheatExecute) =>
        RegisterLabel(groupType.ToString(), name, description, onCheatExecute);

    public int RegisterLabel_AppInfo(string name, string description, Func<string?> onCheatExecute) =>
        RegisterLabel(APP_INFO_NAME, name, description, onCheatExecute);

    /// <param name="groupType">Where it is listed.</param>
    /// <param name="name">Unique in its group.</param>
    /// <param name="description">Seen on request.</param>
    /// <param name="options">What can be chosen.</param>
    /// <param name="onCheatExecute">Told the chosen one.</param>
    /// <param name="defaultIndex">Chosen until another one has been applied.</param>
    /// <param name="isFirstCall">Applies the remembered or the usual one now, that is at every start.</param>
    public int RegisterDropdown(
        T_Group groupType, string name, string description, IReadOnlyList<string> options, Action<string> onCheatExecute,
        int defaultIndex = 0, bool isFirstCall = false) =>
        RegisterDropdown(groupType.ToString(), name, description, options, onCheatExecute, defaultIndex, isFirstCall);

    public int RegisterDropdown_AppInfo(
        string name, string description, IReadOnlyList<string> options, Action<string> onCheatExecute, int defaultIndex = 0,
        bool isFirstCall = false) =>
        RegisterDropdown(APP_INFO_NAME, name, description, options, onCheatExecute, defaultIndex, isFirstCall);

    public void RegisterGroupDescription(T_Group groupType, string description) =>
        SetGroupDescription(groupType.ToString(), description);

    public void RegisterAppInfoDescription(string description) => SetGroupDescription(APP_INFO_NAME, description);

    /// <summary>Takes one cheat away. A list that is open still shows it.</summary>
    public void UnRegister(int cheatItemId)
    {
        foreach (var group in _cheatGroups) group.Items.RemoveAll(item => item.Id == cheatItemId);
    }

    /// <summary>Takes all cheats away except those of the app.</summary>
    public void UnRegisterAll()
    {
        foreach (var group in _cheatGroups)
            if (group.Info.GroupName != APP_INFO_NAME) group.Items.Clear();
    }

    private int RegisterButton(string groupName, string name, string description, Action onCheatExecute) =>
        Register(groupName, new CheatButtonContext(name, description, onCheatExecute));

    private int RegisterCheckBox(string groupName, string name, string description, Action<bool> onCheatExecute, bool isFirstCall)
    {
        var onToggle = CreateExecuteWithSaveCallback(groupName, name, onCheatExecute);
        int id = Register(groupName, new CheatCheckboxContext(name, description, onToggle));
        if (isFirstCall) TryRestoreInitialState(groupName, name, onCheatExecute);
        return id;
    }

    private int RegisterInputField(
        string groupName, string name, string description, Action<string> onCheatExecute, Func<string>? onChangePlaceholder)
    {
        // What says itself what it shows has nothing to remember.
        var onClick = onChangePlaceholder is null ? CreateExecuteWithSaveCallback(groupName, name, onCheatExecute) : onCheatExecute;
        return Register(groupName, new CheatInputFieldContext(name, description, onClick, onChangePlaceholder));
    }

    private int RegisterSlider(string groupName, string name, string description, Action<float> onCheatExecute, bool isFirstCall)
    {
        var onClick = CreateExecuteWithSaveCallback(groupName, name, onCheatExecute);
        int id = Register(groupName, new CheatSliderContext(name, description, onClick));
        if (isFirstCall) TryRestoreInitialState(groupName, name, onCheatExecute);
        return id;
    }

    private int RegisterLabel(string groupName, string name, string description, Func<string?> onCheatExecute) =>
        Register(groupName, new CheatLabelContext(name, description, () => onCheatExecute() ?? "None"));

    private int RegisterDropdown(
        string groupName, string name, string description, IReadOnlyList<string> options, Action<string> onCheatExecute,
        int defaultIndex, bool isFirstCall)
    {
        if (options.Count == 0)
        {
            Log.Error("RegisterDropdown: options list cannot be null or empty");
            return None;
        }

        defaultIndex = Math.Clamp(defaultIndex, 0, options.Count - 1);
        var onIndexExecute = CreateIndexExecuteCallback(groupName, name, onCheatExecute, options);
        int id = Register(groupName, new CheatDropdownContext(name, description, options, defaultIndex, onIndexExecute));
        if (!isFirstCall) return id;
        bool isRemembered = int.TryParse(_metaData.GetStatus(groupName, name), out int index);
        if (!isRemembered) index = defaultIndex;
        if (index >= 0 && index < options.Count) onCheatExecute(options[index]);
        if (!isRemembered) _metaData.SetStatus(groupName, name, $"{index}");
        return id;
    }

    private int Register(string groupName, ICheatContext cheatContext)
    {
        string place = $"groupType({groupName})Name({cheatContext.Name})";
        if (_cheatGroups.Find(known => known.Info.GroupName == groupName) is not { } group)
        {
            Log.Error($"해당 그룹이 초기화되지 않았습니다.{place}");
            return None;
        }

        if (group.Items.Exists(item => item.CheatContext.Name == cheatContext.Name))
        {
            Log.Error($"해당 그룹에 동일한 이름의 치트가 존재합니다.{place}");
            return None;
        }

        group.Items.Add(new CheatItem(_cheatAutoIndex, cheatContext));
        return _cheatAutoIndex++;
    }

    private void SetGroupDescription(string groupName, string description)
    {
        int index = _cheatGroups.FindIndex(group => group.Info.GroupName == groupName);
        if (index >= 0) _cheatView?.SetGroupDescription(index, description);
        else Log.Warning($"그룹 '{groupName}'이 존재하지 않습니다. 그룹을 먼저 초기화해주세요.");
    }

    private Action<T> CreateExecuteWithSaveCallback<T>(string groupName, string name, Action<T> onCheatExecute) => value =>
    {
        onCheatExecute(value);
        _metaData.SetStatus(groupName, name, $"{value}");
    };

    private Action<int> CreateIndexExecuteCallback(
        string groupName, string name, Action<string> onCheatExecute, IReadOnlyList<string> options) => index =>
    {
        if (index < 0 || index >= options.Count) return;
        try
        {
            onCheatExecute(options[index]);
            _metaData.SetStatus(groupName, name, $"{index}");
        }
        catch (Exception e)
        {
            Log.Error($"Failed to execute dropdown callback for index {index}: {e.Message}");
        }
    };

    private void TryRestoreInitialState<T>(string groupName, string name, Action<T> onCheatExecute)
        where T : IParsable<T>
    {
        if (T.TryParse(_metaData.GetStatus(groupName, name), null, out var value)) onCheatExecute(value);
    }
}
