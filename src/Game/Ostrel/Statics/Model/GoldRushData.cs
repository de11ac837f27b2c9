using Engine;

namespace Ostrel.Statics;

/// <summary>When the bonus stage can come.</summary>
public sealed class GoldRushData : Data
{
    public int stage;
    public int check_interval_value;
    public float prob;
    public int check_interval_type;

    private static RowIndex<GoldRushData> Stages => Host.Current.Get<RowIndex<GoldRushData>>();

    /// <summary>The row of a stage, or of the last one listed. Stages before the first one listed have none.</summary>
    public static GoldRushData? GetData(int stage) => Stages.Find(Math.Min(stage, Stages.Max));

    public override void ParseJson() => Stages.Add(stage, this);
}
