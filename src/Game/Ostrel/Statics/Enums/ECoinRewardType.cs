namespace Ostrel.Statics;

/// <summary>What a scaled amount of coins grows with.</summary>
public enum ECoinRewardType
{
    Unknown = 0,
    UpgradeBased = 1,
    StageBased = 2,
}
