namespace Ostrel.Statics;

/// <summary>The mark on a stage's progress bar.</summary>
public enum EProgressRewardGroupType
{
    Unknown = 0,
    Box = 1,
    Boss = 2,
    Coin = 3,
    Gem = 4,
    SkinSlot = 5,
}
