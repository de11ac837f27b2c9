using Coilrun.CoinReward;
using Ostrel.Statics;

namespace Coilrun.GlobalReward;

/// <summary>One reward as it is shown and granted. Coins that grow with the player are settled when it is made.</summary>
public sealed class GlobalRewardInst
{
    private GlobalRewardInst()
    {
    }

    public EGlobalRewardType RewardType { get; private init; }

    public long ValueMin { get; private init; }

    public long ValueMax { get; private init; }

    /// <summary>What is granted: coins, gems, or a number of things.</summary>
    public long Value { get; private init; }

    /// <summary>A fixed amount; for coins that grow with the player a percentage.</summary>
    public static GlobalRewardInst CreateCommonReward(EGlobalRewardType type, long value) => new()
    {
        RewardType = type,
        ValueMin = value,
        ValueMax = value,
        Value = type switch
        {
            EGlobalRewardType.Coin_UpgradeBased => ShareOf(ECoinRewardType.UpgradeBased, value),
            EGlobalRewardType.Coin_StageBased => ShareOf(ECoinRewardType.StageBased, value),
            _ => value,
        },
    };

    private static long ShareOf(ECoinRewardType type, long percent) =>
        (long)MathF.Floor(percent * 0.01f * CoinRewardManager.Instance.GetValue(type));
}
