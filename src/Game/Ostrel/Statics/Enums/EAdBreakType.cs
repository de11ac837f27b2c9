namespace Ostrel.Statics;

/// <summary>What the break in the middle of a match offers.</summary>
public enum EAdBreakType
{
    None = 0,
    HalfTime = 1,
    BoostChance = 2,
}
