namespace Coilrun.Shop.UI;

/// <summary>What the view that sells the VIP pack may call.</summary>
public sealed record VipOfferContext
{
    public required Action OnClickPurchase { get; init; }

    public required Action OnClose { get; init; }

    /// <summary>None while there is no page to open: its link hides.</summary>
    public Action? OpenTerms { get; init; }

    /// <summary>As <see cref="OpenTerms"/>.</summary>
    public Action? OpenPrivacy { get; init; }

    public required Action OpenSkinInfo { get; init; }
}
