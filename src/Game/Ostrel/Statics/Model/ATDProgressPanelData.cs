/*
 * Keeps the rewards for returning players in tracks, one per group_id. Each row files itself into
 * the shared RowGroups store when ParseJson runs, and the static lookups read from that store, so
 * they have nothing to find until the table is parsed.
 */
using Engine;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>What the player gets for coming back so many days.</summary>
public sealed class ATDProgressPanelData : Data
{
    /// <summary>The track has room for so many.</summary>
    public const int GROUP_ELEMENT_MAX_SIZE = 5;

    public int group_id;
    public int reward_day;
    public int reward_type;
    public int reward_value;

    private static readonly LogClassPrinter Printer = new("ATDProgressPanelData", "#fff8dc");

    /// <summary>
    /// First throws on an empty sequence, so at least one row must have been parsed.
    /// </summary>
    public static int FirstGroup => Tracks.All.Keys.First();

    public static int LastGroup => Tracks.All.Keys.Last();

    public EPublicRewardType RewardType => (EPublicRewardType)reward_type;

    private static RowGroups<ATDProgressPanelData> Tracks => Host.Current.Get<RowGroups<ATDProgressPanelData>>();

    public static bool HasGroup(int group) => Tracks.Find(group) is not null;

    /// <summary>The rewards of a track by their day, in a new list.</summary>
    public static List<ATDProgressPanelData>? GetDatas(int group)
    {
        // Sorting makes a new list, so a caller may change the list but still shares the rows in
        // it.
        if (Tracks.Find(group) is { } rows) return [.. rows.OrderBy(row => row.reward_day)];
        Printer.Error("GetDatas", $"{group} 그룹에 해당하는 List<ATDProgressPanelData> 데이터가 없습니다.");
        return null;
    }

    /// <summary>
    /// The list is sorted by day, so its last row has the highest: days 2, 5 and 9 give 9. An
    /// unknown group gives 0, after the error line from GetDatas.
    /// </summary>
    public static int GetLastRewardDay(int group) => GetDatas(group)?[^1].reward_day ?? 0;

    public override void ParseJson()
    {
        // The row is added before the count, so a sixth row is reported but stays in the track.
        Tracks.Add(group_id, this);
        if (Tracks.Find(group_id)?.Count > GROUP_ELEMENT_MAX_SIZE)
            Printer.Error("ParseJson", $"{group_id} 그룹의 장기데이터 요소들이 최대 개 수 ({GROUP_ELEMENT_MAX_SIZE}) 를 초과했습니다.");
    }
}
