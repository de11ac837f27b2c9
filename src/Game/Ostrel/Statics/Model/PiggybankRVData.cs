using Engine;

namespace Ostrel.Statics;

/// <summary>One of the piggy banks of a round that are broken by videos.</summary>
public sealed class PiggybankRVData : Data
{
    public int round;
    public int purchase_order;
    public int reward_accrue_per;
    public int reward_divide_per;
    public int reward_multiple;
    public int ct_group;

    /// <summary>Each round's rows in the order in which they are broken.</summary>
    public static IReadOnlyDictionary<int, List<PiggybankRVData>> Datas => Rounds.All;

    private static RowGroups<PiggybankRVData> Rounds => Host.Current.Get<RowGroups<PiggybankRVData>>();

    /// <summary>Chooses the rows of the player's currency test group, before any round is read.</summary>
    public static void SetUserGroup(int userGroup) => Rounds.Fill(
        GroupFilter.RowsOf<PiggybankRVData>(userGroup, row => row.ct_group).OrderBy(row => row.purchase_order),
        row => row.round);
}
