/*
 * Files each row under its group while the table is parsed, and GetDataList answers with the rows
 * of one box together, or with null when the group has none.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>One of the things in a box of the league.</summary>
public sealed class LeaderBoardRewardData : Data
{
    public int group;
    public int reward_type;
    public int value;

    public ELeaderBoardRewardType RewardType => (ELeaderBoardRewardType)reward_type;

    private static RowGroups<LeaderBoardRewardData> Boxes => Host.Current.Get<RowGroups<LeaderBoardRewardData>>();

    public static List<LeaderBoardRewardData>? GetDataList(int group) => Boxes.Find(group);

    public override void ParseJson() => Boxes.Add(group, this);
}
