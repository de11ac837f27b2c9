namespace Coilrun.Shop.UI;

/// <summary>The groups of the shop's long page, in their order.</summary>
public enum EPackageGroup
{
    Unknown = 0,
    Event = 1,
    Skin = 2,
    NoAds = 3,
    Coin = 4,
    Gem = 5,
    Item = 6,
}
