using Ostrel.Statics;

namespace Coilrun;

/// <summary>What a cell with a reward shows.</summary>
/// <param name="StateType">Whether it waits, can be taken or was taken.</param>
/// <param name="RewardType">The kind of reward.</param>
/// <param name="RewardValue">The amount, or the id of a skin or box.</param>
/// <param name="RewardDay">The day of an attendance cell, else 0.</param>
public sealed record RewardUIModel(ERewardState StateType, EPublicRewardType RewardType, long RewardValue, int RewardDay);
