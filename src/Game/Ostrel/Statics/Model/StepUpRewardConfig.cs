using Engine;

namespace Ostrel.Statics;

/// <summary>What a kind of reward costs in a daily offer, and how it is written.</summary>
public sealed class StepUpRewardConfig : Data
{
    public int reward_type;
    public int rv_count;
    public string desc = "";
    public string desc_color = "";

    public EStepUpRewardType RewardType => (EStepUpRewardType)reward_type;

    private static RowIndex<StepUpRewardConfig> Types => Host.Current.Get<RowIndex<StepUpRewardConfig>>();

    public static StepUpRewardConfig? GetData(EStepUpRewardType type) => Types.Find((int)type);

    public override void ParseJson() => Types.Add(reward_type, this);
}
