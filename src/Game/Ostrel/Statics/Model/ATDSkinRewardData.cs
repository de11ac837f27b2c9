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
    public static int GetRandomGradeSkinID(ESkinGrade grade) => Grades.Find((int)grade) is { } rows ? PickData(rows, false) : 0;

    public static int GetAllRandomSkinID() => PickData(DataBase.GetValuesToList<ATDSkinRewardData>(DataBase.TYPE_BY.ID), true);

    public static int PickData(List<ATDSkinRewardData> list, bool isAllRandom)
    {
        var picker = new WeightedRandomPicker<ATDSkinRewardData>();
        foreach (var row in list) picker.Add(row, isAllRandom ? row.all_grade_prob : row.grade_prob);
        return picker.RandomPick()?.skin_id ?? 0;
    }

    public override void ParseJson() => Grades.Add(skin_grade, this);
}
