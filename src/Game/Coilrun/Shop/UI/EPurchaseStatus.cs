namespace Coilrun.Shop.UI;

/// <summary>What the button of a pack shows.</summary>
public enum EPurchaseStatus
{
    None = 0,

    /// <summary>Its price isn't known yet.</summary>
    Loading = 1,

    Ready = 2,

    /// <summary>It can be bought once, and was.</summary>
    Purchased = 3,
}
