/*
 * Holds the chapters of one test group by their number. SetUserGroup fills the index and has to
 * run before LastChapter, GetData and GetDataList, which all read from it. The properties offer
 * the row's fields through IMissionChapterData, the interface that the bonus chapters share.
 */
using Coilrun.Mission;
using Engine;

namespace Ostrel.Statics;

/// <summary>A chapter of the mission road.</summary>
public sealed class MissionChapterData : Data, IMissionChapterData
{
    public int chapter;
    public int mission_group_;
    public int reward_type;
    public int identifier;
    public int reward_value;
    public int ct_group;

    /// <summary>After it come the bonus chapters.</summary>
    public static int LastChapter => Chapters.Max;

    public int MissionGroup => mission_group_;

    public EMissionRewardType RewardType => (EMissionRewardType)reward_type;

    public int RewardIdentifier => identifier;

    public int RewardValue => reward_value;

    public int Chapter => chapter;

    public bool IsBonus => false;

    private static RowIndex<MissionChapterData> Chapters => Host.Current.Get<RowIndex<MissionChapterData>>();

    /// <summary>Chooses the rows of the player's currency test group, before any chapter is read.</summary>
    public static void SetUserGroup(int userGroup) => Chapters.Fill(
        GroupFilter.RowsOf<MissionChapterData>(userGroup, row => row.ct_group), row => row.chapter);

    public static IMissionChapterData? GetData(int chapter)
    {
        // A chapter that isn't listed is logged and answered with the first one, so compare
        // Chapter with the number asked for where the difference matters.
        if (Chapters.TryFind(chapter, out var row)) return row;
        Host.Current.Log.Error($"[MissionChapterData] chapter({chapter})값에 대응되는 데이터가 존재하지 않습니다.");
        return Chapters.First;
    }

    /// <summary>
    /// A new list, so sorting or trimming it leaves the index as it is.
    /// </summary>
    public static List<MissionChapterData> GetDataList() => [.. Chapters.All.Values];
}
