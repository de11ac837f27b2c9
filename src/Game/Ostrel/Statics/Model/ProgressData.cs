using Engine;

namespace Ostrel.Statics;

/// <summary>A reward on the track of a stage. Rows that open at the same level come in one box.</summary>
public sealed class ProgressData : Data
{
    /// <summary>Marks the rows by which rewards grow after the last stage.</summary>
    public const int REPEAT_FLAG = -1;

    public int stage;
    public int boss_level_per;
    public int global_reward_type;
    public int global_reward_value;
    public int ct_group;

    public EGlobalRewardType GlobalRewardType => (EGlobalRewardType)global_reward_type;

    private static Tracks All => Host.Current.Get<Tracks>();

    /// <summary>Chooses the rows of the player's currency test group, before any track is read.</summary>
    public static void SetUserGroup(int userGroup) =>
        All.Fill(GroupFilter.RowsOf<ProgressData>(userGroup, row => row.ct_group));

    /// <summary>The boxes of a stage. After the last stage each further one gives more.</summary>
    public static List<ProgressBoxData>? GetDataList(int stage)
    {
        if (stage <= All.MaxStage) return GetBaseDataList(stage);
        if (All.Repeat.Count > 0) return CreateRepeatDataList(stage, All.MaxStage);
        Host.Current.Log.Error("[ProgressData] 반복 데이터가 없습니다. 마지막 데이터를 반환합니다.");
        return GetBaseDataList(All.MaxStage);
    }

    public static List<ProgressBoxData>? GetBaseDataList(int stage)
    {
        if (All.ByStage.TryGetValue(stage, out var boxes)) return boxes;
        Host.Current.Log.Error($"[ProgressData] {stage} 에는 데이터가 없습니다.");
        return All.ByStage.Values.FirstOrDefault();
    }

    public static List<ProgressBoxData> CreateRepeatDataList(int stage, int maxStage) =>
        [.. (GetBaseDataList(maxStage) ?? []).Zip(All.Repeat, (last, step) => last.GrownBy(step, stage, stage - maxStage))];

    private sealed class Tracks
    {
        public Dictionary<int, List<ProgressBoxData>> ByStage { get; } = [];

        public List<ProgressBoxData> Repeat { get; private set; } = [];

        public int MaxStage { get; private set; }

        public void Fill(List<ProgressData> rows)
        {
            ByStage.Clear();
            foreach (var stage in rows.GroupBy(row => row.stage))
                ByStage[stage.Key] =
                    [.. stage.GroupBy(row => row.boss_level_per).Select(box => new ProgressBoxData(box.Key, [.. box]))];
            Repeat = ByStage.GetValueOrDefault(REPEAT_FLAG) ?? ByStage.Values.LastOrDefault() ?? [];
            MaxStage = ByStage.Keys.DefaultIfEmpty().Max();
        }
    }
}
