namespace Ostrel.LaunchOps.Analytics;

/// <summary>How a player stands in the restaurant event that is running.</summary>
public sealed record RestaurantStanding
{
    /// <summary>Events that he joined.</summary>
    public required int TotalEventCount { get; init; }

    /// <summary>Events that he joined today.</summary>
    public required int DailyEventCount { get; init; }

    /// <summary>Matches during this event.</summary>
    public required int EventTryCount { get; init; }

    /// <summary>Matches of the current stage during this event.</summary>
    public required int StageTryCount { get; init; }

    /// <summary>What multiplies his scores, without the fraction.</summary>
    public required int Multiplier { get; init; }

    public required int Ranking { get; init; }

    /// <summary>Whole minutes until it ends.</summary>
    public required int TimeLeft { get; init; }
}
