namespace Coilrun.SessionEvent;

/// <summary>How far a player has come in an event. The numbers are saved.</summary>
public enum EEventState
{
    Inactive = 0,
    Joinable = 1,
    Joined = 2,
    Completed = 3,
}
