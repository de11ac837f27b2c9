/*
 * Keeps the event's rewards by final rank in an index that the current Host holds. Rows put
 * themselves there in ParseJson, and the lookups read the same index, so they depend on the rows
 * being parsed first.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>What a final rank of the restaurant event earns.</summary>
public sealed class RestaurantRewardData : Data
{
    public int rank;
    public int reward_type;
    public int reward_value;

    public static IReadOnlyDictionary<int, RestaurantRewardData> GetDatas => Ranks.All;

    public EPublicRewardType RewardType => (EPublicRewardType)reward_type;

    private static RowIndex<RestaurantRewardData> Ranks => Host.Current.Get<RowIndex<RestaurantRewardData>>();

    public static RestaurantRewardData? GetRewardData(int rank) => Ranks.Find(rank);

    public override void ParseJson() => Ranks.Add(rank, this);
}
