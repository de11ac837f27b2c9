namespace Coilrun.LeaderBoard.UI;

public enum EGradePanelState
{
    Passed = 1,

    /// <summary>The player's own.</summary>
    Now = 2,
    Next = 3,
}
