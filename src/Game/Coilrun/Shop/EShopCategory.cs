namespace Coilrun.Shop;

/// <summary>The kinds of packs by which the shop sorts.</summary>
public enum EShopCategory
{
    /// <summary>All that is bought once and only on sale for a while.</summary>
    Event = 0,

    /// <summary>Packs of an event that end the ads.</summary>
    EventNoAds = 1,

    VIP = 2,
    Skin = 3,
    NoAds = 4,
    Coin = 5,
    Gem = 6,
    LevelupItem = 7,
    SpeedItem = 8,
    MagnetItem = 9,
}
