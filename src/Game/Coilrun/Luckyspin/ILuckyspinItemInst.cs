using Ostrel.Statics;

namespace Coilrun.Luckyspin;

/// <summary>What a field of a wheel gives.</summary>
public interface ILuckyspinItemInst
{
    int ID { get; }

    ELuckyspinReward RewardType { get; }

    /// <summary>An amount, a percentage of coins, days, levels, or which skin.</summary>
    int RewardValue { get; }
}
