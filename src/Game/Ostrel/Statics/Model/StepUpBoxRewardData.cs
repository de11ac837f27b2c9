using Engine;

namespace Ostrel.Statics;

/// <summary>One of the things in a filling of a step-up box.</summary>
public sealed class StepUpBoxRewardData : Data
{
    public int reward_group;
    public int reward_type;
    public int reward_value_min;
    public int reward_value_max;
    public int ct_group;

    public EGlobalRewardType RewardType => (EGlobalRewardType)reward_type;

    public int Value_Min => reward_value_min;

    public int Value_Max => reward_value_max;

    private static RowGroups<StepUpBoxRewardData> Fillings => Host.Current.Get<RowGroups<StepUpBoxRewardData>>();

    /// <summary>Chooses the rows of the player's currency test group, before any box is opened.</summary>
    public static void SetUserGroup(int userGroup) => Fillings.Fill(
        GroupFilter.RowsOf<StepUpBoxRewardData>(userGroup, row => row.ct_group), row => row.reward_group);

    public static List<StepUpBoxRewardData>? GetDataList(int rewardGroup)
    {
        if (Fillings.Find(rewardGroup) is { } rows) return rows;
        Host.Current.Log.Error($"[StepUpBoxRewardData] rewardGroup({rewardGroup})에 대응되는 데이터가 존재하지 않습니다.");
        return Fillings.First;
    }
}
