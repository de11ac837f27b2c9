namespace Ostrel.Statics;

/// <summary>What a turn of the wheel costs.</summary>
public enum ELuckyspinCost
{
    Unknown = -1,
    Free = 1,
    RV = 100,
}
