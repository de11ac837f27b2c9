using Engine;

namespace Ostrel.Statics;

/// <summary>What a match is worth in the league, by the player's rank in it.</summary>
public sealed class LeaderBoardScoreData : Data
{
    public int rank;
    public int min_score;
    public int max_score;

    private static RowIndex<LeaderBoardScoreData> Ranks => Host.Current.Get<RowIndex<LeaderBoardScoreData>>();

    /// <summary>Ranks below the last one earn as much as that.</summary>
    public static LeaderBoardScoreData? GetScoreData(int rank) => Ranks.Find(Math.Min(rank, Ranks.Max));

    public override void ParseJson() => Ranks.Add(rank, this);
}
