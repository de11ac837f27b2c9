namespace Coilrun.StepUp;

/// <summary>The ladder of one day.</summary>
/// <param name="MainInst">The large gift above it.</param>
/// <param name="SubInstList">Its steps, the first one first.</param>
/// <param name="RefreshDate">When it was drawn.</param>
/// <param name="NextRefreshDate">When the next one comes.</param>
public sealed record StepUpRecord(
    StepUpRewardInst MainInst, IReadOnlyList<StepUpRewardInst> SubInstList, DateTime RefreshDate, DateTime NextRefreshDate);
