using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>How a match went.</summary>
public sealed record StageEnd
{
    public required EGameOverReason Reason { get; init; }

    /// <summary>The player's place, from 1.</summary>
    public required int Rank { get; init; }

    public required int KillCount { get; init; }

    /// <summary>Second lives of all kinds.</summary>
    public int ReviveCount { get; init; }

    /// <summary>Second lives that a video paid for.</summary>
    public int RVReviveCount { get; init; }

    public bool IsTimeExtended { get; init; }

    /// <summary>Boosts that videos paid for, as the two below.</summary>
    public int RVCountLevel { get; init; }

    public int RVCountSpeed { get; init; }

    public int RVCountMagnet { get; init; }
}
