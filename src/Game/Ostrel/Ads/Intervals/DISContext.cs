namespace Ostrel.Ads.Intervals;

/// <summary>What the schedule asks of the game when it shows interstitials by itself.</summary>
public sealed record DISContext
{
    public required Func<bool> IsInterstitialReady { get; init; }

    /// <summary>Shows one and calls back once it is over, however it went.</summary>
    public required Action<Action> TryShowInterstitial { get; init; }

    public required Action<int> RequestRewardDistribution { get; init; }

    /// <summary>The path of the popup's template.</summary>
    public required string PopupPath { get; init; }

    /// <summary>False waits until the game asks for each one.</summary>
    public bool AutoInterstitialExposure { get; init; } = true;
}
