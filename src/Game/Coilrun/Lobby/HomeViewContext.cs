using Engine;
using Ostrel.Statics;

namespace Coilrun.Lobby;

/// <summary>What the home tab asks and calls.</summary>
/// <param name="StartGame">Starts a match; answers false when the player went elsewhere instead.</param>
/// <param name="TryGetButton">A feature's button, made below the given place. None while there is nothing to enter.</param>
/// <param name="IsActiveSNSButton">Whether the way to the channels shows now.</param>
public sealed record HomeViewContext(
    Action<Action<bool>> StartGame,
    Func<ELobbyButtonType, Transform, IOpenButton?> TryGetButton,
    Func<bool> IsActiveSNSButton);
