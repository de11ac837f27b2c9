/*
 * Lists the league's rewards; the boxes follow the order of ELeaderBoardGrade, each eight above
 * its grade, as Gold 3 and Box_Gold 11.
 */
namespace Ostrel.Statics;

/// <summary>What the league pays.</summary>
public enum ELeaderBoardRewardType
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
    Box_Bronze = 9,
    Box_Silver = 10,
    Box_Gold = 11,
    Box_Platinum = 12,
    Box_Diamond = 13,
}
