using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>What a player answered when he could live on.</summary>
public sealed record ReviveEnd
{
    /// <summary>On the match's own screen.</summary>
    public const int InMatch = 1;

    /// <summary>On that of the restaurant event.</summary>
    public const int InRace = 2;

    public required bool IsRevived { get; init; }

    public required EReviveType Type { get; init; }

    /// <summary>Second lives of all kinds in this match so far.</summary>
    public required int Count { get; init; }

    /// <summary>In gems; 0 when something else paid for it.</summary>
    public int Cost { get; init; }

    /// <summary>Where he was asked; 0 when he declined.</summary>
    public int Placement { get; init; }
}
