namespace Ostrel.Statics;

/// <summary>The cards of the boost chance: what is shot, and how it spreads.</summary>
public enum EBoostChanceRewardType
{
    Unknown = 0,
    Shooter_Fire_Fan_Narrow = 1,
    Shooter_Fire_Fan_Wide = 2,
    Shooter_Fire_Circle_Half = 3,
    Shooter_Fire_Circle_Full = 4,
    Shooter_Ice_Fan_Narrow = 5,
    Shooter_Ice_Fan_Wide = 6,
    Shooter_Ice_Circle_Half = 7,
    Shooter_Ice_Circle_Full = 8,
}
