using Engine;

namespace Ostrel.Statics;

/// <summary>A prize on a wheel of the lucky spin.</summary>
public sealed class LuckyspinItemData : Data
{
    public int unique_id;
    public int reward_group_id;
    public int order;
    public int reward_type;
    public int reward_value;
    public int weight;
    public int ct_group;

    public ELuckyspinReward RewardType => (ELuckyspinReward)reward_type;

    private static RowGroups<LuckyspinItemData> Wheels => Host.Current.Get<RowGroups<LuckyspinItemData>>();

    /// <summary>Chooses the rows of the player's currency test group, before any wheel is read.</summary>
    public static void SetUserGroup(int userGroup) => Wheels.Fill(
        GroupFilter.RowsOf<LuckyspinItemData>(userGroup, row => row.ct_group), row => row.reward_group_id);

    /// <summary>The prizes of a wheel in the order in which they stand on it, in a new list.</summary>
    public static List<LuckyspinItemData>? GetDataList(int rewardGroupId)
    {
        if (Wheels.Find(rewardGroupId) is { } rows) return [.. rows.OrderBy(row => row.order)];
        Host.Current.Log.Error($"[LuckyspinItemData] rewardGroupId({rewardGroupId})값에 대응되는 데이터가 존재하지 않습니다.");
        return null;
    }
}
