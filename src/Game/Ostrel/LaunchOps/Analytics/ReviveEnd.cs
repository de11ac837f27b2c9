using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>What a player answered when he could live on.</summary>
public sealed record ReviveEnd
{
    public required bool IsRevived { get; init; }

    public required EReviveType Type { get; init; }

    /// <summary>Second lives of all kinds in this match so far.</summary>
    public required int Count { get; init; }

    /// <summary>In gems; 0 when something else paid for it.</summary>
    public int Cost { get; init; }

    /// <summary>0 when he declined, 1 on the match's own screen, 2 on that of the restaurant event.</summary>
    public int Placement { get; init; }
}
