/*
 * Files each row under its group while the table is parsed, so that GetDataList can answer with a
 * whole box at once, or with null for an unknown group.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>One of the things that a reward box holds.</summary>
public sealed class GlobalBoxRewardData : Data
{
    public int group;
    public int reward_type;
    public int value_min;
    public int value_max;

    public EGlobalRewardType RewardType => (EGlobalRewardType)reward_type;

    private static RowGroups<GlobalBoxRewardData> Boxes => Host.Current.Get<RowGroups<GlobalBoxRewardData>>();

    public static List<GlobalBoxRewardData>? GetDataList(int group) => Boxes.Find(group);

    public override void ParseJson() => Boxes.Add(group, this);
}
