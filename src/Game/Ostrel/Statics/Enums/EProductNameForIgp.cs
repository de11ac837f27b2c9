namespace Ostrel.Statics;

/// <summary>What the shop sells for coins and gems: packs of 1, 5 or 10 boosts.</summary>
public enum EProductNameForIgp
{
    Unknown = 0,
    Level_x1 = 1,
    Level_x5 = 2,
    Level_x10 = 3,
    Speed_x1 = 4,
    Speed_x5 = 5,
    Speed_x10 = 6,
    Magnet_x1 = 7,
    Magnet_x5 = 8,
    Magnet_x10 = 9,
}
