namespace Coilrun.LeaderBoard.UI;

public enum ERankerPanelType
{
    Player = 0,

    /// <summary>A rival who stays in this grade.</summary>
    Under = 1,

    /// <summary>A rival on his way to the next one.</summary>
    Upper = 2,
}
