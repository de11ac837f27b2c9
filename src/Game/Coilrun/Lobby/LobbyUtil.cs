using Coilrun.Util;
using Engine;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>How the lobby's tabs are called and drawn.</summary>
public static class LobbyUtil
{
    /// <summary>The text key of a tab's name: that of its feature in capitals, unless players know it by another one.</summary>
    public static string GetDesc(ELobbyButtonType type) => type switch
    {
        ELobbyButtonType.Home => LocaleKey.FIGHT,
        ELobbyButtonType.CustomShop => LocaleKey.SKIN,
        _ => type.ToString().ToUpperInvariant(),
    };

    /// <summary>Tells a player who taps on something closed when it opens.</summary>
    /// <param name="matchesLeft">0 when no number of matches decides that.</param>
    public static void ShowLocked(int matchesLeft)
    {
        if (matchesLeft > 0) TemporaryViewHelper.ShowToast(LocaleKey.PLAY_TO_UNLOCK_MATCHES, matchesLeft);
        else TemporaryViewHelper.ShowToast(LocaleKey.PLAY_TO_UNLOCK);
    }

    /// <summary>Its moving picture, with a clip named "Bounce".</summary>
    public static Animator? GetLobbyIconAni(ELobbyButtonType type, Transform parent) =>
        ObjectUtil.OpenView<Animator>($"Lobby/Ani/Ani_{type}", parent);
}
