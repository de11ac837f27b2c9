using Engine;

namespace Ostrel.Statics;

/// <summary>The coins that lie about in the lobby.</summary>
public sealed class LobbyCoinData : Data
{
    public int stage;
    public float interval_min;
    public float interval_max;
    public int count_max;
    public int value_min;
    public int value_max;

    private static RowIndex<LobbyCoinData> Stages => Host.Current.Get<RowIndex<LobbyCoinData>>();

    /// <summary>The row of a stage, or of the last one listed. Stages before the first one listed have none.</summary>
    public static LobbyCoinData? GetData(int stage) => Stages.Find(Math.Min(stage, Stages.Max));

    public override void ParseJson() => Stages.Add(stage, this);
}
