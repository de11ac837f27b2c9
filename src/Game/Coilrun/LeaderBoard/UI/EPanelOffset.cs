namespace Coilrun.LeaderBoard.UI;

/// <summary>Where the list keeps the player's row.</summary>
public enum EPanelOffset
{
    /// <summary>The player scrolls himself.</summary>
    Free = 0,
    Center = 2,
    Bottom = 3,
}
