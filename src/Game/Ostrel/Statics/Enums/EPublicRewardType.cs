namespace Ostrel.Statics;

/// <summary>What attendance, the restaurant race and their boxes pay.</summary>
public enum EPublicRewardType
{
    Unknown = 0,
    Coin_Fixed = 1,
    Coin_UpgradeBased = 2,
    Coin_StageBased = 3,
    Gem = 4,
    RandomSkin_All = 5,
    RandomSkin_Common = 6,
    RandomSkin_Rare = 7,
    RandomSkin_Epic = 8,
    RandomSkin_All_Select_One = 9,
    TargetSkin_ID = 10,
    Box = 11,
}
