namespace Coilrun.Social;

/// <summary>From where a player went to a channel.</summary>
public enum ESocialPlacement
{
    LobbyIcon = 0,
    Setting = 1,
    Popup = 2,
}
