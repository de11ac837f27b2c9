namespace Coilrun.Lobby;

/// <summary>
/// A feature that has a button in the lobby: an <see cref="ILobbyTab"/> or an <see cref="ILobbyOffer"/>. Its manager says so by
/// <see cref="LobbyManager.Add"/> when the game opens. Until it does, nothing in the lobby leads there.
/// </summary>
public interface ILobbyFeature
{
    /// <summary>The player has used it before, so its button opens without a show.</summary>
    bool IsUnlocked { get; }
}
