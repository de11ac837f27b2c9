namespace Ostrel.Statics;

/// <summary>What missions and their chapters pay.</summary>
public enum EMissionRewardType
{
    Unknown = 0,
    Coin_Fixed = 1,
    Coin_UpgradeBased = 2,
    Coin_StageBased = 3,
    Gem = 4,
    Skin = 5,
    Box = 6,
}
