namespace Coilrun.Lobby;

public sealed partial class LobbyManager
{
    /// <summary>The numbers stand in saved games.</summary>
    public enum ELobbyButtonState
    {
        Locked = 0,

        /// <summary>Open, but the player hasn't been there yet.</summary>
        Onboarding = 1,

        Unlocked = 2,
    }
}
