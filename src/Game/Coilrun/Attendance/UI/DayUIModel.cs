namespace Coilrun.Attendance.UI;

/// <summary>What the cell of a day shows.</summary>
/// <param name="Day">The day of the week, from 1.</param>
/// <param name="Rewards">Two on the last day, else the first one.</param>
/// <param name="IsSpecial">It is decorated until it is taken.</param>
/// <param name="IsNext">No day before it is left.</param>
/// <param name="IsClaimable">It can be taken now.</param>
public sealed record DayUIModel(int Day, IReadOnlyList<RewardUIModel> Rewards, bool IsSpecial, bool IsNext, bool IsClaimable)
{
    public bool IsReceived => Rewards.Count > 0 && Rewards[0].StateType == ERewardState.CompleteReceived;
}
