namespace Ostrel.Statics;

/// <summary>The scores of the rivals on the challenge ranking.</summary>
public sealed class ChallengeRankingScoreData : Data
{
    public int ranking_group;
    public int ranker_count;
    public int over_score_min;
    public int over_score_max;
    public int under_score_min;
    public int under_score_max;
}
