namespace Ostrel.Statics;

/// <summary>The steps of the game flow at which events can run.</summary>
public enum EFlowType
{
    Unknown = 0,
    App_Open = 1,
    Enter_Lobby = 2,
    Entered_Lobby = 3,
    Game_Start = 4,
    Game_Result = 5,
    Game_Over = 6,
}
