namespace Coilrun.Shop;

/// <summary>The parts of the shop's long page.</summary>
public enum EShopScrollType
{
    Unknown = 0,
    Coin = 1,
    Gem = 2,
    NoAds = 3,
    VIP = 4,
    BoostItem_Magnet = 5,
    BoostItem_Speed = 6,
    BoostItem_Level = 7,
    Package = 8,
    Event = 9,
    BoostItem = 10,
}
