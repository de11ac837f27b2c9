using Engine;

namespace Ostrel.Statics;

/// <summary>A small goal with its reward.</summary>
public sealed class MissionData : Data, IComparable<MissionData>
{
    public int unique_id;
    public int group;
    public int order;
    public int global_event_type;
    public int condition_value;
    public bool is_accum;
    public string locale_key = "";
    public int reward_type;
    public int reward_value;
    public int ct_group;

    public EGlobalEventType EventType => (EGlobalEventType)global_event_type;

    public EMissionRewardType RewardType => (EMissionRewardType)reward_type;

    private static RowIndex<MissionData> Missions => Host.Current.Get<RowIndex<MissionData>>();

    private static RowGroups<MissionData> Groups => Host.Current.Get<RowGroups<MissionData>>();

    /// <summary>Chooses the rows of the player's currency test group, before any mission is read.</summary>
    public static void SetUserGroup(int group)
    {
        var rows = GroupFilter.RowsOf<MissionData>(group, row => row.ct_group);
        Missions.Fill(rows, row => row.unique_id);
        Groups.Fill(rows, row => row.group);
    }

    /// <summary>Whether there is a mission with this id, for what was saved when the table was another one.</summary>
    public static bool Contains(int uniqueID) => Missions.Find(uniqueID) is not null;

    public static MissionData? GetData(int uniqueID)
    {
        if (Missions.TryFind(uniqueID, out var row)) return row;
        Host.Current.Log.Error($"[MissionData] uniqueID({uniqueID})값에 대응되는 데이터가 존재하지 않습니다.");
        return Missions.First;
    }

    /// <summary>The missions of a chapter, in the order in which they come up.</summary>
    public static List<MissionData>? GetDataList(int group)
    {
        if (Groups.Find(group) is { } rows) return rows;
        Host.Current.Log.Error($"[MissionData] group({group})값에 대응되는 데이터가 존재하지 않습니다.");
        return Groups.First;
    }

    public int CompareTo(MissionData? other) => other is null ? 1 : order.CompareTo(other.order);
}
