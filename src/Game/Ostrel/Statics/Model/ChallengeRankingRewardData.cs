namespace Ostrel.Statics;

/// <summary>What a place on the challenge ranking pays.</summary>
public sealed class ChallengeRankingRewardData : Data
{
    public int group;
    public int reward_type;
    public int value;
}
