namespace Ostrel.Statics;

/// <summary>What the break in the middle of a match offers. The fake ones last for this match only.</summary>
public enum EHalfTimeRewardType
{
    Unknown = 0,
    Coin_Fixed = 1,
    Coin_UpgradeBased = 2,
    Coin_StageBased = 3,
    Gem = 4,
    MagnetItem = 5,
    SpeedItem = 6,
    ShieldItem = 7,
    FakeRandomSkin = 8,
    FakeLevelUpgrade = 9,
    FakeSpeedUpgrade = 10,
    FakeItemUpgrade = 11,
}
