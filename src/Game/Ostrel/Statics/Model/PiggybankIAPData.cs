using Engine;

namespace Ostrel.Statics;

/// <summary>A round of the piggy bank that is broken for money.</summary>
public sealed class PiggybankIAPData : Data
{
    public int round;
    public int reward_accrue_per;
    public int reward_multiple;
    public int ct_group;

    public static IReadOnlyDictionary<int, PiggybankIAPData> Datas => Rounds.All;

    private static RowIndex<PiggybankIAPData> Rounds => Host.Current.Get<RowIndex<PiggybankIAPData>>();

    /// <summary>Chooses the rows of the player's currency test group, before any round is read.</summary>
    public static void SetUserGroup(int userGroup) => Rounds.Fill(
        GroupFilter.RowsOf<PiggybankIAPData>(userGroup, row => row.ct_group), row => row.round);
}
