namespace Coilrun.AdBreak;

/// <summary>What the boost chance shows and what it may call.</summary>
public sealed record BoostChanceContext
{
    public required IReadOnlyList<BoostChanceCard> Cards { get; init; }

    /// <summary>The card at which the reel stops.</summary>
    public required int WonID { get; init; }

    public required EBoostChanceVideo Video { get; init; }

    /// <summary>What the video adds, if it gives levels.</summary>
    public required int AddedLevels { get; init; }

    public required bool HasNoAdsOffer { get; init; }

    /// <summary>A banner lies over the lower edge.</summary>
    public required bool HasBanner { get; init; }

    public required Action OnClickUpgrade { get; init; }

    public required Action OnClickNoADS { get; init; }

    public required Action OnClickContinue { get; init; }
}
