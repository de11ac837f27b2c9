/*
 * Lists the step-up rewards; the boxes are ten above their numbers in EStepUpBoxType, so a plain
 * cast would turn BigBox into Coin_Fixed.
 */
namespace Ostrel.Statics;

/// <summary>What a step-up offer gives.</summary>
public enum EStepUpRewardType
{
    Unknown = 0,
    Coin_Fixed = 1,
    Coin_UpgradeBased = 2,
    Coin_StageBased = 3,
    Gem = 4,
    RandomSkin_Common = 5,
    RandomSkin_Rare = 6,
    RandomSkin_Epic = 7,
    Upgrade_Level = 8,
    Upgrade_Speed = 9,
    Upgrade_Item = 10,
    BigBox = 11,
    EpicBox = 12,
    MegaBox = 13,
}
