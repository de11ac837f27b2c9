namespace Ostrel.Statics;

/// <summary>What a kind of reward is called. There is no such table yet.</summary>
public sealed class GlobalRewardData : Data
{
    public int reward_type;
    public string title = "";
}
