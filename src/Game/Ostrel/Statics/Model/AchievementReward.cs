/*
 * Keeps the rewards for achievement points in one shared dictionary sorted by step. Init refills
 * it, and the static lookups answer from it with 0 for a step that has no row.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>What the points of all achievements together earn.</summary>
public sealed class AchievementReward : Data
{
    public int step;
    public int need_point;
    public int reward_type;
    public int reward_value;
    public int unique_id;

    /// <summary>The rows by their step, in ascending order.</summary>
    public static IReadOnlyDictionary<int, AchievementReward> Datas => Steps;

    public EGlobalRewardType RewardType => (EGlobalRewardType)reward_type;

    private static SortedDictionary<int, AchievementReward> Steps => Host.Current.Get<SortedDictionary<int, AchievementReward>>();

    public static void Init(List<AchievementReward> list)
    {
        // Clearing first drops steps that the new list lacks; within the list, a later row
        // replaces an earlier one with the same step.
        Steps.Clear();
        foreach (var row in list) Steps[row.step] = row;
    }

    /// <summary>
    /// The result is a step, not a unique_id. With steps 1, 2 and 4, asking for 2 gives 4, while 4
    /// (the last) and 3 (no row) give 0 and false.
    /// </summary>
    public static bool TryGetNextRewardId(int step, out int nextRewardStep)
    {
        // Takes the first higher key, which is the nearest only because the dictionary is sorted.
        nextRewardStep = Steps.ContainsKey(step) ? Steps.Keys.FirstOrDefault(next => next > step) : 0;
        return nextRewardStep != 0;
    }

    public static int GetCurrentStepPoint(int step) => Steps.GetValueOrDefault(step)?.need_point ?? 0;

    public static int GetUniqueId(int step) => Steps.GetValueOrDefault(step)?.unique_id ?? 0;
}
