namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>What the race offers to whoever died before the boss.</summary>
public sealed record RestaurantReviveContext
{
    public required RestaurantMultiplierContext Multiplier { get; init; }

    /// <summary>In gems.</summary>
    public required int Price { get; init; }

    /// <summary>The membership pays for this life.</summary>
    public required bool IsVipRevive { get; init; }

    /// <summary>The membership can be looked at.</summary>
    public required bool HasVipOffer { get; init; }

    public required bool HasBanner { get; init; }

    /// <summary>He pays, if he has enough. The view stays until it is destroyed.</summary>
    public required Action OnClickGem { get; init; }

    public required Action OnClickVideo { get; init; }

    public required Action OnClickVipRevive { get; init; }

    public required Action OnClickNoThanks { get; init; }

    public required Action OnClickBuyVip { get; init; }
}
