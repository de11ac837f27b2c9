using Ostrel.Statics;

namespace Coilrun.StepUp;

/// <summary>What a box may hold of one kind.</summary>
public readonly record struct AggregatedRewardData(EGlobalRewardType RewardType, int Value_Min, int Value_Max);
