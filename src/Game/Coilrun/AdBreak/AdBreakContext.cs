namespace Coilrun.AdBreak;

/// <summary>What the screen of every break gets, and what it may call.</summary>
public abstract record AdBreakContext
{
    /// <summary>The card at which the prizes stop.</summary>
    public required int WonID { get; init; }

    /// <summary>What the video adds, if it gives levels.</summary>
    public required int AddedLevels { get; init; }

    public required bool HasNoAdsOffer { get; init; }

    /// <summary>A banner lies over the lower edge.</summary>
    public required bool HasBanner { get; init; }

    public required Action OnClickVideo { get; init; }

    public required Action OnClickNoADS { get; init; }

    public required Action OnClickContinue { get; init; }
}
