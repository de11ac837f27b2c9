using Coilrun.Field;
using Coilrun.Lobby;
using Coilrun.PushNotification;
using Engine;
using Ostrel.Core.AppUpdateNotify;
using Services.Store;

namespace Coilrun;

/// <summary>
/// What the game can't do without, beside its tables. Anything else that can't be read spoils no more than its own place.
/// </summary>
internal static class NeededContent
{
    // Whoever lacks one of these finds no way into a match, or none out of it.
    private static readonly string[] Templates =
    [
        LobbyManager.PATH_LOBBY_VIEW, LobbyManager.PATH_HOME_VIEW, LobbyManager.PATH_MENU_BUTTON_CONFIG, LobbyView.PATH_LOBBY_MENU_BUTTON,
        GameFlowManager.PATH_FIELD_MANAGER, FieldManager.PATH_PLAYER, FieldManager.PATH_ENEMY, FieldManager.PATH_BOSS,
        BodyPool.PATH_SNAKE_BODY,
    ];

    /// <summary>Reads a piece for each value, which says whether it could be read. Each fault is logged.</summary>
    public static IEnumerable<bool> Read()
    {
        yield return PushMessageTable.All is not null;
        yield return LocalStore.Prices is not null;
        yield return AppUpdateNotifyPopupView.LocalizeText.All is not null;
        foreach (string path in Templates) yield return HasTemplate(path);
    }

    private static bool HasTemplate(string path)
    {
        if (Host.Current.Content.Get<SceneObject>(path) is not null) return true;
        Host.Current.Log.Error($"The game can't do without the template {path}");
        return false;
    }
}
