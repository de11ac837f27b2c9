namespace Ostrel.Statics;

/// <summary>The pool that serves a grade; the row's id is the grade.</summary>
public sealed class SkinGachaGroupData : Data
{
    public int group_id;
    public int group_type;

    public ESkinGachaGrade Grade => (ESkinGachaGrade)id;

    /// <summary>The pool of a grade, -1 when it has none.</summary>
    public static int GetRewardGroupID(ESkinGachaGrade grade) => DataBase.Get<SkinGachaGroupData>((int)grade)?.group_id ?? -1;
}
