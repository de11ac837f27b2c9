using Engine;

namespace Ostrel.Statics;

/// <summary>One stage: its length, its boss and the groups that fill its arena.</summary>
[Distinct(nameof(ct_group), nameof(stage))]
public sealed class StageData : Data
{
    /// <summary>Marks the row that serves every stage after the last.</summary>
    public const int REPEAT_STAGE_FLAG = -1;

    public int stage;
    public int ct_group;
    public float play_time;
    public int boss_level;
    public int dynamic_balance;
    public int enemy_skin_group_type;
    public int field_feed_spawn_group;
    public int field_item_spawn_group;
    public float detect_interval_min;
    public float detect_interval_max;
    public float detect_interval_change_amount;
    public float start_grow_count_ratio;
    public float start_level_ratio_min;
    public float start_level_ratio_max;
    public float respawn_level_ratio_min;
    public float respawn_level_ratio_max;
    public string adbreak_intervals = "";

    public ESkinGroupType EnemySkinGroupType => (ESkinGroupType)enemy_skin_group_type;

    /// <summary>Chooses the rows of the player's currency test group, before any stage is read.</summary>
    public static void SetUserGroup(int ctGroup)
    {
        var stages = Host.Current.Get<Stages>();
        stages.Rows.Clear();
        foreach (var row in GroupFilter.RowsOf<StageData>(ctGroup, row => row.ct_group))
            stages.Rows.TryAdd(row.stage, row);
        stages.Last = stages.Rows.Count == 0 ? 0 : stages.Rows.Keys.Max();
    }

    /// <summary>The row of a stage. After the last stage the repeat row comes back with an ever higher boss.</summary>
    public static StageData? GetData(int stage)
    {
        var stages = Host.Current.Get<Stages>();
        if (stage > stages.Last)
        {
            if (stages.Rows.TryGetValue(REPEAT_STAGE_FLAG, out var repeat)) return repeat.RepeatedAt(stage, stages);
            Host.Current.Log.Error("[StageData] 반복 데이터가 없습니다. 마지막 데이터를 반환합니다.");
            stage = stages.Last;
        }

        if (stages.Rows.TryGetValue(stage, out var row)) return row;
        Host.Current.Log.Error($"[StageData] {stage} 스테이지 데이터가 없습니다.");
        return stages.Rows.Values.LastOrDefault();
    }

    private StageData RepeatedAt(int stage, Stages stages)
    {
        var row = (StageData)MemberwiseClone();
        row.boss_level = (stages.Rows.GetValueOrDefault(stages.Last)?.boss_level ?? 0) + boss_level * (stage - stages.Last);
        Host.Current.Log.Info($"[StageData] - stage : {stage} / offsetLevel : {boss_level} / bossLevel : {row.boss_level}");
        return row;
    }

    private sealed class Stages
    {
        public Dictionary<int, StageData> Rows { get; } = [];

        public int Last { get; set; }
    }
}
