namespace Ostrel.Ads.Intervals;

/// <summary>One opportunity for an interstitial.</summary>
/// <param name="Interval">Seconds before it.</param>
public sealed record IntervalData(float Interval)
{
    /// <summary>A popup comes first, and offers something for watching.</summary>
    public bool NeedPopupExposure { get; init; }

    public int RewardAmount { get; init; }

    public int Group { get; init; }

    public int Day { get; init; }

    /// <summary>The row of its day, from 0.</summary>
    public int OrderWithinDay { get; init; }

    /// <summary>Its place within that row, from 1.</summary>
    public int Count { get; init; }

    /// <summary>Its place within the day, from 1.</summary>
    public int TotalCount { get; init; }
}
