using Engine;

namespace Ostrel.Statics;

/// <summary>How much feed lies on a tile of the arena, by the time that has passed.</summary>
public sealed class FieldFeedSpawnData : Data
{
    public int group;
    public int elapse_time;
    public int default_score;
    public int repeat_count;

    /// <summary>The row holds from here on, in seconds of the match.</summary>
    public int MinTime { get; private set; }

    /// <summary>The row holds up to, but without, this second.</summary>
    public int MaxTime => elapse_time;

    private static Feeds Index => Host.Current.Get<Feeds>();

    /// <summary>The rows of a group in the order of their times, without the default row.</summary>
    public static List<FieldFeedSpawnData>? GetData(int group) => Index.Timed.Find(group);

    /// <summary>What lies there when the match starts.</summary>
    public static FieldFeedSpawnData? GetDefaultData(int group) => Index.Defaults.Find(group);

    public override void ParseJson()
    {
        if (elapse_time == 0)
        {
            Index.Defaults.Add(group, this);
            return;
        }

        MinTime = Index.Timed.Find(group)?[^1].elapse_time ?? 0;
        Index.Timed.Add(group, this);
    }

    private sealed class Feeds
    {
        public RowIndex<FieldFeedSpawnData> Defaults { get; } = new();

        public RowGroups<FieldFeedSpawnData> Timed { get; } = new();
    }
}
