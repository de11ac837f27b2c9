namespace Ostrel.Statics;

/// <summary>What the Christmas shop sells.</summary>
public enum EChristmasRewardType
{
    Gold = 1,
    Gem = 2,
    Skin = 3,
    Box = 4,
}
