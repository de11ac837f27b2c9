using Ostrel.Statics;

namespace Coilrun.Luckyspin;

/// <summary>A field of a wheel.</summary>
public sealed class LuckyspinItemInst(LuckyspinItemData row) : ILuckyspinItemInst
{
    public int ID => row.unique_id;

    public ELuckyspinReward RewardType => row.RewardType;

    public int RewardValue => row.reward_value;

    /// <summary>How often it wins, beside the others.</summary>
    public int Weight => row.weight;
}
