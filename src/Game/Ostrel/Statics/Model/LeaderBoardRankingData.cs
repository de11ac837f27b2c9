using Engine;

namespace Ostrel.Statics;

/// <summary>What a rank earns at the end of a day of the league.</summary>
public sealed class LeaderBoardRankingData : Data, IComparable<LeaderBoardRankingData>
{
    public int group;
    public int rank;
    public int reward_type;
    public bool is_single_reward;
    public int identifier;

    public ELeaderBoardRewardType RewardType => (ELeaderBoardRewardType)reward_type;

    private static Dictionary<int, Dictionary<int, List<LeaderBoardRankingData>>> Groups =>
        Host.Current.Get<Dictionary<int, Dictionary<int, List<LeaderBoardRankingData>>>>();

    /// <summary>The rewards of a division by their rank.</summary>
    public static Dictionary<int, List<LeaderBoardRankingData>>? GetRankDict(int group) => Groups.GetValueOrDefault(group);

    public static List<LeaderBoardRankingData>? GetDataList(int group, int rank) => GetRankDict(group)?.GetValueOrDefault(rank);

    /// <summary>A copy of a single reward, of which there is so much.</summary>
    public LeaderBoardRankingData WithAmount(int amount)
    {
        var copy = (LeaderBoardRankingData)MemberwiseClone();
        copy.identifier = amount;
        return copy;
    }

    public int CompareTo(LeaderBoardRankingData? other) => other is null ? 1 : rank.CompareTo(other.rank);

    public override void ParseJson()
    {
        if (!Groups.TryGetValue(group, out var ranks)) Groups[group] = ranks = [];
        if (!ranks.TryGetValue(rank, out var rows)) ranks[rank] = rows = [];
        rows.Add(this);
    }
}
