namespace Ostrel.Statics;

/// <summary>What a slot of the lucky spin gives.</summary>
public enum ELuckyspinReward
{
    Unknown = -1,
    Coin_Fixed = 1,
    Coin_UpgradeBased = 2,
    Coin_StageBased = 3,
    Gem = 4,
    Skin = 11,
    Skin_Random = 12,
    NoAds = 21,
    Upgrade_Level = 31,
    Upgrade_Speed = 32,
    Upgrade_Item = 33,
}
