namespace Ostrel.Statics;

/// <summary>Every reward that any feature can grant. The name is also part of its icon's path.</summary>
public enum EGlobalRewardType
{
    Unknown = 0,
    Coin_Fixed = 1,
    Coin_UpgradeBased = 2,
    Coin_StageBased = 3,
    Gem = 4,
    RandomSkin_Common = 5,
    RandomSkin_Rare = 6,
    RandomSkin_Epic = 7,
    Skin_Slot = 8,
    TargetSkin_Random = 9,
    TargetSkin = 10,
    BoostItem_Magnet = 11,
    BoostItem_Speed = 12,
    BoostItem_Level = 13,
    NoAds = 14,
    EventPass = 15,
    TargetFeed_Random = 16,
    TargetFeed = 17,
    TargetFrame = 18,
    Upgrade_Level = 19,
    Upgrade_Speed = 20,
    Upgrade_Item = 21,

    /// <summary>For so many days.</summary>
    NoAds_Days = 22,
}
