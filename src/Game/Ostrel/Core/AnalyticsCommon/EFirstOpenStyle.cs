namespace Ostrel.Core.AnalyticsCommon;

/// <summary>What a player opened for the first time.</summary>
public enum EFirstOpenStyle
{
    Unknown = 0,
    App = 1,
    Shop = 2,
    Shop_RewardedVideo = 3,
}
