using Coilrun.Skin;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What a player who has died sees, and what he can answer.</summary>
public sealed record ReviveContext
{
    public required string KillerName { get; init; }

    /// <summary>None when it was no snake.</summary>
    public SkinItem? Killer { get; init; }

    public SkinItem? Player { get; init; }

    /// <summary>What pays for the next life.</summary>
    public required EReviveType Type { get; init; }

    /// <summary>The membership can be looked at.</summary>
    public bool HasVipOffer { get; init; }

    public bool HasBanner { get; init; }

    public required Action OnClickRevive { get; init; }

    /// <summary>Also when he lets the time run out.</summary>
    public required Action OnClickNoThanks { get; init; }

    public required Action OnClickBuyVip { get; init; }
}
