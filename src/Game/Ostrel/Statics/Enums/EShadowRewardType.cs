namespace Ostrel.Statics;

/// <summary>What the player uncovers match by match.</summary>
public enum EShadowRewardType
{
    Unknown = 0,
    Skin = 1,
}
