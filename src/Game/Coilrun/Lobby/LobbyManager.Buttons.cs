/*
 * Keeps one state for each lobby button and works out which locked ones may open. Init loads the
 * states from the save, filling gaps from the features. On each visit but the very first,
 * RefreshButtonState puts the open buttons on screen without animation, and only then does the
 * enter sequence ask IsOpenable about those still locked. Switches and thresholds are texts in the
 * button's row, either a remote config key or a plain value.
 */
using Coilrun.UserData;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.Lobby;

/// <summary>Which buttons are open, and when others do.</summary>
public sealed partial class LobbyManager
{
    /// <summary>
    /// Keyed by the enum's names, so a renamed type loses its saved state.
    /// </summary>
    private static readonly SaveFile<Dictionary<string, int>> SavedButtons = new("lobby_button_save", ESaveStyle.Plain);

    private static readonly ELobbyButtonType[] AllTypes =
        [.. Enum.GetValues<ELobbyButtonType>().Where(static type => type != ELobbyButtonType.Unknown).Order()];

    /// <summary>
    /// Holds an entry for each of AllTypes once LoadButtonState has run; before that, indexing it
    /// throws.
    /// </summary>
    private readonly Dictionary<ELobbyButtonType, ELobbyButtonState> _buttonStateDict = [];

    /// <summary>Those that the player can use.</summary>
    public IEnumerable<ELobbyButtonType> OpenButtons =>
        AllTypes.Where(type => IsAvailable(type) && _buttonStateDict[type] != ELobbyButtonState.Locked);

    /// <summary>Whether a button is open without any show: the player has used its feature.</summary>
    public bool IsUnlocked(ELobbyButtonType type) =>
        type == ELobbyButtonType.Home || _features.GetValueOrDefault(type) is { IsUnlocked: true };

    /// <summary>Whether the player has come far enough for a button.</summary>
    public static bool IsOpenable(LobbyButtonData row)
    {
        if (!IsOn(row.activate_key)) return false;
        if (row.ConditionType == EConditionType.Unknown)
        {
            Printer.Error("IsOpenable", $"{row.ButtonType}의 컨디션이 Unknown입니다.");
            return false;
        }

        return TryGetThreshold(row.condition_value, out int threshold)
            && StageModel.IsCorrect(row.ComparisonType, UserDataManager.Stage.GetValue(row.ConditionType), threshold);
    }

    // Its row may say that it opens with a stage, or never.
    private static int GetMatchesLeft(ELobbyButtonType type) =>
        LobbyButtonData.GetData(type) is { ConditionType: EConditionType.TotalAttemptCount, ComparisonType: EComparisonType.Greater_Equal } row
            && IsOn(row.activate_key) && TryGetThreshold(row.condition_value, out int threshold)
            ? Math.Max(0, threshold - UserDataManager.Stage.TotalAttempt) : 0;

    /// <summary>
    /// A config key wins over a plain value, and there only 1 means on. Without such a key "true"
    /// is on, while "1" can't be parsed, is logged and counts as off. An empty text is off without
    /// a log.
    /// </summary>
    private static bool IsOn(string key)
    {
        if (key.Length == 0) return false;
        if (DataBase.ContainsKey<RemoteConfig>(key)) return key.RemoteConfigAsInt() == 1;
        if (bool.TryParse(key, out bool isOn)) return isOn;
        Printer.Error("IsOpenable", $"{key}을 bool 형식으로 파싱할 수 없습니다.");
        return false;
    }

    /// <summary>
    /// When this answers false, threshold is 0 from the failed parse and must not be used.
    /// </summary>
    private static bool TryGetThreshold(string text, out int threshold)
    {
        if (DataBase.ContainsKey<RemoteConfig>(text))
        {
            threshold = text.RemoteConfigAsInt();
            return true;
        }

        if (int.TryParse(text, out threshold)) return true;
        Printer.Error("IsOpenable", $"{text}을 int형으로 파싱할 수 없습니다.");
        return false;
    }

    private void LoadButtonState()
    {
        var saved = SavedButtons.Load();
        foreach (var type in AllTypes)
        {
            // A number that no state has, such as 7, is treated like a missing entry: the feature
            // then decides.
            bool isKnown = saved.TryGetValue(type.ToString(), out int state) && Enum.IsDefined((ELobbyButtonState)state);
            _buttonStateDict[type] = isKnown ? (ELobbyButtonState)state
                : IsUnlocked(type) ? ELobbyButtonState.Unlocked : ELobbyButtonState.Locked;
        }
    }

    private void SaveButtonState() =>
        SavedButtons.Save(_buttonStateDict.ToDictionary(static pair => pair.Key.ToString(), static pair => (int)pair.Value));

    /// <summary>Shows all that was open already as open.</summary>
    private void RefreshButtonState()
    {
        foreach (var type in AllTypes.Where(IsAvailable))
        {
            // Comes before the check for Locked, so that a feature used while its button was still
            // locked opens here, without the show.
            if (IsUnlocked(type)) _buttonStateDict[type] = ELobbyButtonState.Unlocked;
            if (_buttonStateDict[type] == ELobbyButtonState.Locked) continue;
            OpenButton(type, immediate: true, static () => { });
            // Comes back with each visit until SetMenu shows the tab and makes its state Unlocked.
            if (_buttonStateDict[type] == ELobbyButtonState.Onboarding) ShowMenuGuide(type);
            ShowMenuBalloon(type);
        }
    }

    private bool HasButton(ELobbyButtonType type) =>
        _menuButtonConfig?.Find(type) is not null || _homeView?.GetButton(type) is not null;

    /// <summary>
    /// A type in the menu config goes to the bar, any other to the home view. Without a home view
    /// nobody would call back, so whoever waits for doneCallback asks HasButton first.
    /// </summary>
    private void OpenButton(ELobbyButtonType type, bool immediate, Action doneCallback)
    {
        if (_menuButtonConfig?.Find(type) is not null) _lobbyView?.OpenButton(type, immediate, doneCallback);
        else _homeView?.OpenButton(type, immediate, doneCallback);
    }

    private void ShowMenuGuide(ELobbyButtonType type)
    {
        if (_menuButtonConfig?.Find(type) is { UseGuide: true } data) _lobbyView?.ShowGuide(type, data.UseGuideWithDim);
    }

    private void ShowMenuBalloon(ELobbyButtonType type)
    {
        if (_menuButtonConfig?.Find(type) is { UseBalloon: true })
            _lobbyView?.RefreshBalloon(type, UserDataManager.Stage.TotalAttempt);
    }
}
