/*
 * Describes achievements as lines of steps, where rows with the same group_id form one line. Init
 * hands the rows to a shared RowGroups store, and both Datas and the search for a following step
 * read from it, so Init has to come first. The properties give the raw columns their enum types or
 * plainer names.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>A step of an achievement.</summary>
public sealed class AchievementData : Data
{
    public int unique_id;
    public int group_id;
    public int step;
    public int acheive_event_type;
    public long condition_value;
    public string desc = "";
    public int reward_type;
    public int reward_value;
    public int reward_achv_point;
    public int target_coordinate;

    /// <summary>The steps of each achievement.</summary>
    public static IReadOnlyDictionary<int, List<AchievementData>> Datas => Lines.All;

    /// <summary>
    /// The cast checks nothing: a number the enum doesn't define passes through as an unnamed
    /// value.
    /// </summary>
    public EAchievementEvent EventType => (EAchievementEvent)acheive_event_type;

    public long ConditionValue => condition_value;

    public string Description => desc;

    public EGlobalRewardType RewardType => (EGlobalRewardType)reward_type;

    public int RewardValue => reward_value;

    public int RewardAchvPoint => reward_achv_point;

    /// <summary>The screen on which the player gets on with it.</summary>
    public ETargetViewType TargetViewType => (ETargetViewType)target_coordinate;

    private static RowGroups<AchievementData> Lines => Host.Current.Get<RowGroups<AchievementData>>();

    public static void Init(List<AchievementData> list) => Lines.Fill(list, row => row.group_id);

    /// <summary>
    /// Looks for exactly step + 1 in the same group: step 2 leads to 3, and null comes back after
    /// the last step or where a number is left out.
    /// </summary>
    public static AchievementData? GetNextAchievementData(AchievementData row) =>
        Lines.Find(row.group_id)?.Find(next => next.step == row.step + 1);
}
