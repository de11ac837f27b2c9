using Coilrun.Mission;
using Engine;

namespace Ostrel.Statics;

/// <summary>One of the chapters that go round and round after the mission road's end.</summary>
public sealed class MissionBonusChapterData : Data, IMissionChapterData
{
    public int mission_group;
    public int reward_type;
    public int identifier;
    public int reward_value;
    public int ct_group;

    public int MissionGroup => mission_group;

    public EMissionRewardType RewardType => (EMissionRewardType)reward_type;

    public int RewardIdentifier => identifier;

    public int RewardValue => reward_value;

    public int Chapter => int.MaxValue;

    public bool IsBonus => true;

    private static List<IMissionChapterData> Chapters => Host.Current.Get<List<IMissionChapterData>>();

    /// <summary>Chooses the rows of the player's currency test group, before any chapter is read.</summary>
    public static void SetUserGroup(int userGroup)
    {
        Chapters.Clear();
        Chapters.AddRange(GroupFilter.RowsOf<MissionBonusChapterData>(userGroup, row => row.ct_group));
    }

    public static List<IMissionChapterData> GetDataList() => Chapters;
}
