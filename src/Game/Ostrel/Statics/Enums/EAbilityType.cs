namespace Ostrel.Statics;

/// <summary>What a skin, a feed look or a talent gives its snake.</summary>
public enum EAbilityType
{
    Unknown = 0,
    StartLevel = 1,
    MoveSpeed = 2,
    RewardCoin = 3,
    ExpUp = 4,
    FeedArea = 5,
    BoostBuff = 6,
    RewardGem = 7,
}
