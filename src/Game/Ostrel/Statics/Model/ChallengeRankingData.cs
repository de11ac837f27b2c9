namespace Ostrel.Statics;

/// <summary>A place on the challenge ranking and its reward.</summary>
public sealed class ChallengeRankingData : Data
{
    public int group;
    public int identifier;
    public int rank;
    public int reward_type;
    public bool is_single_reward;
}
