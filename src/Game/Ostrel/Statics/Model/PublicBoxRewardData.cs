using Coilrun;
using Engine;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>One of the two things in a box of the attendance board or an event.</summary>
public sealed class PublicBoxRewardData : Data
{
    /// <summary>A box has room for so many, on the screen too.</summary>
    public const int REWARD_COUNT = 2;

    public int box_group_id;
    public int reward_type;
    public int reward_value;

    private static readonly LogClassPrinter Printer = new("PublicBoxRewardData", "#fff8dc");

    public EPublicRewardType RewardType => (EPublicRewardType)reward_type;

    private static RowGroups<PublicBoxRewardData> Boxes => Host.Current.Get<RowGroups<PublicBoxRewardData>>();

    public static RewardUIModel[]? GetRewards(int boxID)
    {
        if (Boxes.Find(boxID) is { } rows) return [.. rows.Take(REWARD_COUNT).Select(row => row.ToModel())];
        Printer.Error("GetRewards", $"{boxID} ID 값에 해당하는 PublicBoxRewardData 데이터가 없습니다.");
        return null;
    }

    public override void ParseJson() => Boxes.Add(box_group_id, this);

    private RewardUIModel ToModel() => new(ERewardState.CanReceived, RewardType, reward_value, 0);
}
