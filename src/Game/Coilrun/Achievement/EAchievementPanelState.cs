namespace Coilrun.Achievement;

/// <summary>How an achievement stands.</summary>
public enum EAchievementPanelState
{
    Unknown = 0,

    /// <summary>What it counts isn't open to the player yet.</summary>
    Locked = 1,

    Progress = 2,
    Claimable = 3,

    /// <summary>All of its steps were claimed.</summary>
    Completed = 4,
}
