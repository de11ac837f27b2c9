/*
 * Finds an offer by its id through DataBase or, once ParseJson has run, among the offers of its
 * stage. The stage lookups return whole lists and leave the choice to the caller.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>An offer of steps that a day can bring.</summary>
public sealed class StepUpRewardData : Data
{
    public int stage;
    public int prob;
    public int main_reward_type;
    public int main_reward_value_min;
    public int main_reward_value_max;
    public int sub_reward_group;

    public EStepUpRewardType MainRewardType => (EStepUpRewardType)main_reward_type;

    private static RowGroups<StepUpRewardData> Stages => Host.Current.Get<RowGroups<StepUpRewardData>>();

    public static StepUpRewardData? GetData(int id) => DataBase.Get<StepUpRewardData>(id);

    public static List<StepUpRewardData>? GetDataList(int stage) => Stages.Find(stage);

    /// <summary>The offers for every stage after the last.</summary>
    public static List<StepUpRewardData>? GetLastDataList()
    {
        // With rows for stages 1 and 5, Max is 5 and that list comes back; without rows Max is 0
        // and Find gives null.
        if (Stages.Find(Stages.Max) is { } rows) return rows;
        Host.Current.Log.Error($"MaxStage:{Stages.Max}의 데이터가 없습니다.");
        return null;
    }

    public override void ParseJson() => Stages.Add(stage, this);
}
