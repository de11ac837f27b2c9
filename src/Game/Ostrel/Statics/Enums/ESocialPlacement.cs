namespace Ostrel.Statics;

/// <summary>From where in the game a player went to follow it.</summary>
public enum ESocialPlacement
{
    LobbyIcon = 0,
    Setting = 1,
    Popup = 2,
}
