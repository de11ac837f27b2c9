namespace Ostrel.Statics;

/// <summary>What the player can upgrade for coins.</summary>
public enum EUpgradeType
{
    Unknown = 0,
    Level = 1,
    Speed = 2,
    Item = 3,
}
