using Ostrel.Statics;

namespace Coilrun.Lobby;

/// <summary>What the bar at the bottom of the lobby asks and calls.</summary>
/// <param name="MayOpen">Whether a press on a tab counts now.</param>
/// <param name="GetMatchesLeft">Until a closed tab opens, 0 when that hangs on something else.</param>
/// <param name="Open">Goes to a tab.</param>
/// <param name="CheckRedDot">Whether something waits in it.</param>
/// <param name="Balloon">For the balloons over its tabs.</param>
public sealed record LobbyViewContext(
    Func<ELobbyButtonType, bool> MayOpen,
    Func<ELobbyButtonType, int> GetMatchesLeft,
    Action<ELobbyButtonType> Open,
    Func<ELobbyButtonType, bool> CheckRedDot,
    MenuBalloonContext Balloon);
