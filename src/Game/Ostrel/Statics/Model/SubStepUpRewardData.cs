using Engine;

namespace Ostrel.Statics;

/// <summary>A step of a daily offer.</summary>
public sealed class SubStepUpRewardData : Data
{
    public int sub_reward_group;
    public int order;
    public int reward_type;
    public int reward_value_min;
    public int reward_value_max;
    public int ct_group;

    public EStepUpRewardType RewardType => (EStepUpRewardType)reward_type;

    private static RowGroups<SubStepUpRewardData> Ladders => Host.Current.Get<RowGroups<SubStepUpRewardData>>();

    /// <summary>Chooses the rows of the player's currency test group, before any offer is read.</summary>
    public static void SetUserGroup(int userGroup) => Ladders.Fill(
        GroupFilter.RowsOf<SubStepUpRewardData>(userGroup, row => row.ct_group), row => row.sub_reward_group);

    /// <summary>The steps of an offer, the first one first.</summary>
    public static List<SubStepUpRewardData>? GetDataList(int subRewardGroup)
    {
        if (Ladders.Find(subRewardGroup) is { } rows) return [.. rows.OrderBy(row => row.order)];
        Host.Current.Log.Error($"[SubStepUpRewardData] subRewardGroup({subRewardGroup})에 대응되는 데이터가 존재하지 않습니다.");
        return Ladders.First;
    }
}
