using Coilrun.UserData;
using Engine;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>
/// A line of the talent board with up to two talents. The table runs from the top of the board down,
/// so each track of talents, which is learned from the bottom up, is the table in reverse.
/// </summary>
public sealed class TalentViewOrderData : Data
{
    public int limit_stage_group;
    public int normal_talent_item_id;
    public int special_talent_item_id;

    private static readonly LogClassPrinter Printer = new("TalentManager", "#111111");

    private int _normalIndex;
    private int _specialIndex;

    public static int MinStageGroup => All.Stages.Keys.DefaultIfEmpty(int.MaxValue).Min();

    public static int MaxStageGroup => All.Stages.Keys.DefaultIfEmpty(int.MinValue).Max();

    public TalentItemData? NormalItem => TalentItemData.GetData(normal_talent_item_id);

    public TalentItemData? SpecialItem => TalentItemData.GetData(special_talent_item_id);

    private static Board All => Host.Current.Get<Board>();

    public static int GetCount(ETalentType type) => GetTalentItemIDs(type)?.Count ?? 0;

    /// <summary>For each talent of a track the stage that unlocks it, the talent that is learned first at the front.</summary>
    public static List<int>? GetStageGroups(ETalentType type) => All.Find(type)?.StageGroups;

    /// <summary>The talents of a track, the one that is learned first at the front.</summary>
    public static List<int>? GetTalentItemIDs(ETalentType type) => All.Find(type)?.ItemIDs;

    /// <summary>The lines that a stage unlocks, from the bottom up.</summary>
    public static List<TalentViewOrderData>? GetTalentOrdersByStageGroup(int stageGroup)
    {
        if (All.Stages.TryGetValue(stageGroup, out var rows)) return rows;
        Printer.Error("GetGroupDataList", $"{stageGroup} 에 해당하는 TalentViewOrderData 데이터가 없습니다");
        return null;
    }

    /// <summary>The place of a line's talent in its track, 0 for the one that is learned first.</summary>
    public static int GetViewIndex(ETalentType type, TalentViewOrderData row) => GetCount(type) - 1 - row.GetIndex(type);

    /// <summary>What the first talent costs, which the game pays for newcomers.</summary>
    public static int GetFirstTalentPrice()
    {
        if (All.Stages.Values.LastOrDefault()?[0].NormalItem is { } talent)
        {
            Printer.Log("GetFirstTalentPrice", $"talentID : {talent.unique_id} price : {talent.currency_value}");
            return talent.currency_value;
        }

        Printer.Error("GetFirstTalentPrice", "talentID is null");
        return 0;
    }

    public int GetIndex(ETalentType type) => type switch
    {
        ETalentType.Normal => _normalIndex,
        ETalentType.Special => _specialIndex,
        _ => 0,
    };

    public bool IsLocked() => UserDataManager.Stage.CheckEnoughStage(limit_stage_group);

    public override void ParseJson()
    {
        if (!All.Stages.TryGetValue(limit_stage_group, out var rows)) All.Stages[limit_stage_group] = rows = [];
        rows.Insert(0, this);
        _normalIndex = All.Normal.Add(limit_stage_group, normal_talent_item_id);
        _specialIndex = All.Special.Add(limit_stage_group, special_talent_item_id);
    }

    private sealed class Board
    {
        public Dictionary<int, List<TalentViewOrderData>> Stages { get; } = [];

        public Track Normal { get; } = new();

        public Track Special { get; } = new();

        public Track? Find(ETalentType type) => type switch
        {
            ETalentType.Normal => Normal,
            ETalentType.Special => Special,
            _ => null,
        };
    }

    private sealed class Track
    {
        public List<int> StageGroups { get; } = [];

        public List<int> ItemIDs { get; } = [];

        /// <summary>Counts from the top of the board; a line without a talent of this track counts for nothing.</summary>
        public int Add(int stageGroup, int itemID)
        {
            if (itemID == 0) return 0;
            StageGroups.Insert(0, stageGroup);
            ItemIDs.Insert(0, itemID);
            return ItemIDs.Count - 1;
        }
    }
}
