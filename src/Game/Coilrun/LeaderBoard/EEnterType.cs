namespace Coilrun.LeaderBoard;

/// <summary>Why the league's ranking opens.</summary>
public enum EEnterType
{
    /// <summary>The day is over and wants to be closed.</summary>
    Auto_Entry = 0,

    /// <summary>The player pressed its button.</summary>
    Manual_Entry = 1,

    /// <summary>A match has brought points.</summary>
    Score_Review = 2,

    /// <summary>A new day has begun.</summary>
    Refresh_Day = 3,
}
