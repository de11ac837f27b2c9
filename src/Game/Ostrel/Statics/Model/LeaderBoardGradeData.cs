/*
 * Indexes each division by its grade number while the table is parsed; GetData casts the enum back
 * to that number and answers null when no row has it.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>A division of the weekly league.</summary>
public sealed class LeaderBoardGradeData : Data, IComparable<LeaderBoardGradeData>
{
    public int grade;
    public int ranker_count;
    public int promotion_rank;
    public int ranking_group;
    public int over_score_min;
    public int over_score_max;
    public int under_score_min;
    public int under_score_max;

    public ELeaderBoardGrade Grade => (ELeaderBoardGrade)grade;

    private static RowIndex<LeaderBoardGradeData> Grades => Host.Current.Get<RowIndex<LeaderBoardGradeData>>();

    public static LeaderBoardGradeData? GetData(ELeaderBoardGrade grade) => Grades.Find((int)grade);

    /// <summary>
    /// Sorts by promotion_rank rather than grade, and a row comes after null.
    /// </summary>
    public int CompareTo(LeaderBoardGradeData? other) => other is null ? 1 : promotion_rank.CompareTo(other.promotion_rank);

    public override void ParseJson() => Grades.Add(grade, this);
}
