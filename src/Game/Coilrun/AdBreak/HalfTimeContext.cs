using System.Numerics;

namespace Coilrun.AdBreak;

/// <summary>What the half-time screen shows and what it may call.</summary>
public sealed record HalfTimeContext
{
    /// <summary>In the order in which they stand on the strip.</summary>
    public required IReadOnlyList<HalfTimeCard> Cards { get; init; }

    /// <summary>The card at which the strip stops.</summary>
    public required int WonID { get; init; }

    /// <summary>What the video adds.</summary>
    public required int AddedLevels { get; init; }

    public required bool HasNoAdsOffer { get; init; }

    /// <summary>A banner lies over the lower edge.</summary>
    public required bool HasBanner { get; init; }

    public required Action OnClickNoADS { get; init; }

    public required Action OnClickLevelUp { get; init; }

    public required Action OnClickContinue { get; init; }

    /// <summary>Told where the won card stands on the canvas.</summary>
    public required Action<Vector3> OnStopRoulette { get; init; }
}
