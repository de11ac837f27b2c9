using Coilrun.Util;
using Engine;

namespace Ostrel.Statics;

/// <summary>A skin that the attendance board can give by chance.</summary>
public sealed class ATDSkinRewardData : Data
{
    public int skin_id;
    public int skin_grade;
    public int grade_prob;
    public int all_grade_prob;
    public int reward_type;

    public ESkinGrade SkinGrade => (ESkinGrade)skin_grade;

    private static RowGroups<ATDSkinRewardData> Grades => Host.Current.Get<RowGroups<ATDSkinRewardData>>();

    /// <summary>A skin of one grade, 0 where the grade has none.</summary>
    /// <param name="grade">The grade.</param>
    /// <param name="isOwned">Skins that the player has come only when he has them all.</param>
    public static int GetRandomGradeSkinID(ESkinGrade grade, Predicate<int>? isOwned = null) =>
        Grades.Find((int)grade) is { } rows ? PickData(rows, static row => row.grade_prob, isOwned) : 0;

    /// <summary>A skin of any grade.</summary>
    public static int GetAllRandomSkinID(Predicate<int>? isOwned = null) =>
        PickData(DataBase.GetValuesToList<ATDSkinRewardData>(DataBase.TYPE_BY.ID), static row => row.all_grade_prob, isOwned);

    public override void ParseJson() => Grades.Add(skin_grade, this);

    private static int PickData(List<ATDSkinRewardData> rows, Func<ATDSkinRewardData, int> weigh, Predicate<int>? isOwned)
    {
        var missing = rows.FindAll(row => isOwned?.Invoke(row.skin_id) != true);
        var picker = new WeightedRandomPicker<ATDSkinRewardData>();
        foreach (var row in missing.Count > 0 ? missing : rows) picker.Add(row, weigh(row));
        return picker.RandomPick()?.skin_id ?? 0;
    }
}
