/*
 * Keeps the item limits of a match, apart for its two halves and for the normal and overtry
 * counts. ParseJson files each row under its group; InitLimitDatas then turns the rows of one
 * group into four dictionaries by item type, held in the host's Limits, and the four getters hand
 * these out. Until InitLimitDatas has found a group, the getters answer null.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>How many of one kind of item lie in the arena. The first row of a group also sets the pace for all of them.</summary>
[Distinct(nameof(group), nameof(field_item_type))]
public sealed class FieldItemSpawnData : Data
{
    public int group;
    public int field_item_type;
    public int grid;
    public int item_per_grid;
    public float h_split_ratio;
    public int interval_h1;
    public int interval_h2;
    public int overtry_count;
    public int cnt_h1;
    public int cnt_h2;
    public int cnt_h1_overtry;
    public int cnt_h2_overtry;

    public EFieldItemType ItemType => (EFieldItemType)field_item_type;

    private static RowGroups<FieldItemSpawnData> Groups => Host.Current.Get<RowGroups<FieldItemSpawnData>>();

    private static Limits Current => Host.Current.Get<Limits>();

    /// <summary>
    /// Null for a group without rows; otherwise its first row, which speaks for the whole group.
    /// </summary>
    public static FieldItemSpawnData? GetGridSpawnData(int group) => Groups.Find(group)?[0];

    /// <summary>Takes the limits of this group, whatever group an earlier match played with.</summary>
    public static void InitLimitDatas(int group)
    {
        if (Groups.Find(group) is not { } rows)
        {
            // Returning here leaves all four dictionaries as they were.
            Host.Current.Log.Error($"{group}그룹의 데이터가 없습니다.");
            return;
        }

        // ToDictionary throws on a repeated key, so a group may list an item type only once. Rows
        // of types 1 and 2 with cnt_h1 of 3 and 5 give 1 → 3 and 2 → 5.
        Current.FirstHalf = rows.ToDictionary(row => row.ItemType, row => row.cnt_h1);
        Current.SecondHalf = rows.ToDictionary(row => row.ItemType, row => row.cnt_h2);
        Current.FirstHalfOvertry = rows.ToDictionary(row => row.ItemType, row => row.cnt_h1_overtry);
        Current.SecondHalfOvertry = rows.ToDictionary(row => row.ItemType, row => row.cnt_h2_overtry);
    }

    public static Dictionary<EFieldItemType, int>? GetLimitDatasForFirstHalf() => Current.FirstHalf;

    public static Dictionary<EFieldItemType, int>? GetLimitDatasForSecondHalf() => Current.SecondHalf;

    public static Dictionary<EFieldItemType, int>? GetLimitDatasForFirstHalf_Overtry() => Current.FirstHalfOvertry;

    public static Dictionary<EFieldItemType, int>? GetLimitDatasForSecondHalf_Overtry() => Current.SecondHalfOvertry;

    public override void ParseJson() => Groups.Add(group, this);

    private sealed class Limits
    {
        public Dictionary<EFieldItemType, int>? FirstHalf { get; set; }

        public Dictionary<EFieldItemType, int>? SecondHalf { get; set; }

        public Dictionary<EFieldItemType, int>? FirstHalfOvertry { get; set; }

        public Dictionary<EFieldItemType, int>? SecondHalfOvertry { get; set; }
    }
}
