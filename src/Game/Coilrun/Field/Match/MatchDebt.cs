using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What a decided match still brings, as it is saved until the player has it.</summary>
public sealed class MatchDebt
{
    public EGameOverReason Reason { get; set; }

    public bool IsCoinPaid { get; set; }

    public long Coin { get; set; }

    public long GoldRushCoin { get; set; }

    /// <summary>How often the coins are worth themselves by a video. What that added is paid.</summary>
    public int Multiplier { get; set; } = 1;

    public bool IsGemPaid { get; set; }

    public long Gem { get; set; }

    /// <summary>Those that were found. Whoever has bought the pass by then gets more for them.</summary>
    public int Baubles { get; set; }

    /// <summary>The points of league and race are still to be booked.</summary>
    public bool ArePointsOwed { get; set; }

    /// <summary>The player's place in the match, for the league.</summary>
    public int PlayerRank { get; set; }

    /// <summary>What he ate in the race, before it is multiplied; none without one.</summary>
    public int? RacePoints { get; set; }

    /// <summary>Whether the skin in the shadow has come nearer.</summary>
    public bool IsShadowBooked { get; set; }

    public bool IsStageBooked { get; set; }
}
