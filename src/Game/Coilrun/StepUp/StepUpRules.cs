using Ostrel.Statics;

namespace Coilrun.StepUp;

/// <summary>When a new ladder comes, and what its boxes tell of themselves.</summary>
public static class StepUpRules
{
    /// <summary>A ladder that was drawn in the night also stays until the day after.</summary>
    /// <param name="drawn">When it was drawn.</param>
    /// <param name="resetHour">At which a new day begins for the game.</param>
    public static DateTime GetNextRefreshDate(DateTime drawn, int resetHour) => drawn.Date.AddDays(1).AddHours(resetHour);

    /// <summary>
    /// Whether a ladder has had its day. One from the future has, too: it was drawn while the clock was wrong, and would stay for
    /// as long as that was.
    /// </summary>
    public static bool IsOver(DateTime drawn, DateTime next, DateTime now) => now >= next || now < drawn.Date.AddDays(-1);

    /// <summary>
    /// Everything that a box can hold, each kind once with the least and most of it. What only some fillings hold begins at 0.
    /// </summary>
    /// <param name="fillings">One of them is drawn when the box is opened.</param>
    public static List<AggregatedRewardData> CreateRewardPreviewData(IReadOnlyCollection<IReadOnlyList<StepUpBoxRewardData>> fillings) =>
    [
        .. fillings.SelectMany(static filling => filling).GroupBy(static row => row.RewardType).Select(kind => new AggregatedRewardData(
            kind.Key,
            fillings.All(filling => filling.Any(row => row.RewardType == kind.Key)) ? kind.Min(static row => row.Value_Min) : 0,
            kind.Max(static row => row.Value_Max))),
    ];
}
