using System.Text.Json.Serialization;
using Coilrun.CoinReward;
using Engine;
using Ostrel.Statics;

namespace Coilrun.GlobalReward;

/// <summary>One reward as it is shown and granted. Coins that grow with the player are settled when it is made.</summary>
public sealed class GlobalRewardInst
{
    [JsonConstructor]
    private GlobalRewardInst(EGlobalRewardType rewardType, long valueMin, long valueMax, long value, int identifier) =>
        (RewardType, ValueMin, ValueMax, Value, Identifier) = (rewardType, valueMin, valueMax, value, identifier);

    public EGlobalRewardType RewardType { get; }

    /// <summary>The least that it can be; with <see cref="ValueMax"/> what a box tells of itself before it is opened.</summary>
    public long ValueMin { get; }

    public long ValueMax { get; }

    /// <summary>What is granted: coins, gems, or a number of things.</summary>
    public long Value { get; }

    /// <summary>Of the skin, feed look or frame that it is; 0 for all else.</summary>
    public int Identifier { get; }

    public bool IsTargetSkin => RewardType is EGlobalRewardType.TargetSkin_Random or EGlobalRewardType.TargetSkin;

    public bool IsTargetFeed => RewardType is EGlobalRewardType.TargetFeed_Random or EGlobalRewardType.TargetFeed;

    public bool IsTargetFrame => RewardType == EGlobalRewardType.TargetFrame;

    /// <summary>Nobody knows yet which skin it will be.</summary>
    [JsonIgnore]
    public bool IsDrawn => RewardType is >= EGlobalRewardType.RandomSkin_Common and <= EGlobalRewardType.Skin_Slot;

    /// <summary>A fixed amount; for coins that grow with the player a percentage.</summary>
    public static GlobalRewardInst CreateCommonReward(EGlobalRewardType type, long value) =>
        new(type, value, value, BaseOf(type) is { } coins ? (long)ShareOf(coins, value) : value, 0);

    /// <summary>An amount drawn between two, the upper one left out; for coins that grow with the player from percentages.</summary>
    public static GlobalRewardInst CreateRangeReward(EGlobalRewardType type, int valueMin, int valueMax)
    {
        var chance = Host.Current.Chance;
        if (BaseOf(type) is not { } coins)
            return new(type, valueMin, valueMax, valueMin == valueMax ? valueMin : chance.Range(valueMin, valueMax), 0);
        var (least, most) = (ShareOf(coins, valueMin), ShareOf(coins, valueMax));
        return new(type, (long)least, (long)most, (long)chance.Range(least, most), 0);
    }

    public static GlobalRewardInst CreateNoAdsReward() => CreateRawReward(EGlobalRewardType.NoAds, 1, 0);

    public static GlobalRewardInst CreateEventPassReward() => CreateRawReward(EGlobalRewardType.EventPass, 1, 0);

    public static GlobalRewardInst CreateSkinReward(long value, int identifier) =>
        CreateRawReward(EGlobalRewardType.TargetSkin, value, identifier);

    public static GlobalRewardInst CreatFeedReward(long value, int identifier) =>
        CreateRawReward(EGlobalRewardType.TargetFeed, value, identifier);

    public static GlobalRewardInst CreateFrameReward(long value, int identifier) =>
        CreateRawReward(EGlobalRewardType.TargetFrame, value, identifier);

    /// <summary>Exactly this amount, also of coins that were settled before.</summary>
    public static GlobalRewardInst CreateRawReward(EGlobalRewardType type, long value, int identifier) =>
        new(type, value, value, value, identifier);

    /// <param name="type">What an achievement gives.</param>
    /// <param name="value">How much, or the id of the skin, feed look or frame.</param>
    public static GlobalRewardInst? CreateAchievementReward(EGlobalRewardType type, long value)
    {
        switch (type)
        {
            case >= EGlobalRewardType.Coin_Fixed and <= EGlobalRewardType.Gem:
                return CreateCommonReward(type, value);
            case EGlobalRewardType.TargetSkin or EGlobalRewardType.TargetFeed or EGlobalRewardType.TargetFrame:
                return CreateRawReward(type, 1, (int)value);
            default:
                Host.Current.Log.Error($"Unknown reward type: {type}");
                return null;
        }
    }

    private static long? BaseOf(EGlobalRewardType type) => type switch
    {
        EGlobalRewardType.Coin_UpgradeBased => CoinRewardManager.Instance.GetValue(ECoinRewardType.UpgradeBased),
        EGlobalRewardType.Coin_StageBased => CoinRewardManager.Instance.GetValue(ECoinRewardType.StageBased),
        _ => null,
    };

    private static float ShareOf(long coins, long percent) => MathF.Floor(percent * 0.01f * coins);
}
