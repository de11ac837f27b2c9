/*
 * Holds the wheels of one test group by unique_id. Nothing is indexed during parsing here:
 * SetUserGroup fills the index, so it has to run before GetData and GetDatasByGrade.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>A wheel of the lucky spin.</summary>
[Distinct(nameof(ct_group), nameof(grade))]
public sealed class LuckyspinRouletteData : Data
{
    public int unique_id;
    public int grade;
    public int cost_type;
    public int cost_value;
    public int reward_group_id;
    public int ct_group;

    public ELuckyspinGrade GradeType => (ELuckyspinGrade)grade;

    public ELuckyspinCost CostType => (ELuckyspinCost)cost_type;

    private static RowIndex<LuckyspinRouletteData> Wheels => Host.Current.Get<RowIndex<LuckyspinRouletteData>>();

    /// <summary>Chooses the rows of the player's currency test group, before any wheel is read.</summary>
    public static void SetUserGroup(int userGroup) => Wheels.Fill(
        GroupFilter.RowsOf<LuckyspinRouletteData>(userGroup, row => row.ct_group), row => row.unique_id);

    public static LuckyspinRouletteData? GetData(int uniqueId)
    {
        // An unknown id is logged and answered with the first wheel instead of null, so the result
        // may have another unique_id than was asked for.
        if (Wheels.TryFind(uniqueId, out var row)) return row;
        Host.Current.Log.Error($"[LuckyspinRouletteData] id({uniqueId})에 대응되는 데이터가 존재하지 않습니다.");
        return Wheels.First;
    }

    /// <summary>
    /// Built anew on each call. ToDictionary throws if two of the chosen wheels share a grade.
    /// </summary>
    public static Dictionary<ELuckyspinGrade, LuckyspinRouletteData> GetDatasByGrade() =>
        Wheels.All.Values.ToDictionary(row => row.GradeType);
}
