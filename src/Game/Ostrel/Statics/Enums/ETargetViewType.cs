namespace Ostrel.Statics;

/// <summary>The screen to which an achievement leads.</summary>
public enum ETargetViewType
{
    Unknown = 0,
    None = 1,
    Lobby = 2,
    SkinShop = 3,
    FeedShop = 4,
    Mission = 5,
    Talent = 6,
    Shop_Coin = 7,
    Shop_Gem = 8,
    Shop_Item = 9,
}
