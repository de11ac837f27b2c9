using Ostrel.Statics;

namespace Coilrun.Achievement;

/// <summary>What shows how, and in which order.</summary>
public static class AchievementRules
{
    private const float ShareOfPreviousStep = 0.25f;

    private static readonly List<EAchievementPanelState> Order =
    [
        EAchievementPanelState.Claimable, EAchievementPanelState.Progress, EAchievementPanelState.Locked, EAchievementPanelState.Completed,
    ];

    /// <param name="rows">The steps of one achievement.</param>
    /// <param name="currentStep">The one that is claimed next.</param>
    /// <param name="progress">What was counted so far.</param>
    /// <param name="amountOf">The coins or gems that a step gives.</param>
    /// <param name="isOpen">The player can get on with it.</param>
    /// <param name="wasLocked">He couldn't when he last looked.</param>
    public static AchievementFace GetFace(
        IReadOnlyList<AchievementData> rows, int currentStep, long progress, Func<AchievementData, long> amountOf, bool isOpen, bool wasLocked)
    {
        var row = rows.FirstOrDefault(row => row.step == currentStep) ?? rows[^1];
        var state = currentStep > rows[^1].step ? EAchievementPanelState.Completed
            : !isOpen ? EAchievementPanelState.Locked
            : progress >= row.condition_value ? EAchievementPanelState.Claimable
            : EAchievementPanelState.Progress;
        return new AchievementFace(row, state, progress, amountOf(row), wasLocked && isOpen);
    }

    /// <summary>What can be claimed first, then what is closest to it.</summary>
    public static IEnumerable<T> Sort<T>(IEnumerable<T> items, Func<T, AchievementFace> faceOf) => items
        .OrderBy(item => Order.IndexOf(faceOf(item).State))
        .ThenBy(item => faceOf(item).Row.condition_value - faceOf(item).Progress)
        .ThenByDescending(item => faceOf(item).Row.condition_value)
        .ThenBy(item => faceOf(item).Row.unique_id);

    /// <summary>
    /// How much of the points' bar is full: the way to the previous step takes its first quarter, and that to the next one the rest.
    /// </summary>
    /// <param name="points">The player's.</param>
    /// <param name="previous">What the step before needed; 0 at the first.</param>
    /// <param name="need">What this one needs.</param>
    public static float GetBarShare(float points, int previous, int need)
    {
        if (need <= previous) return 1;
        if (previous <= 0) return Math.Clamp(points / need, 0, 1);
        return points <= previous
            ? points / previous * ShareOfPreviousStep
            : ShareOfPreviousStep + (Math.Min((points - previous) / (need - previous), 1) * (1 - ShareOfPreviousStep));
    }
}
