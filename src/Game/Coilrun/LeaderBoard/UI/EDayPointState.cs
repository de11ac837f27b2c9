namespace Coilrun.LeaderBoard.UI;

public enum EDayPointState
{
    /// <summary>It hasn't shown any yet.</summary>
    Unknown = 0,
    Previous = 1,
    Now = 2,
    Next = 3,
}
