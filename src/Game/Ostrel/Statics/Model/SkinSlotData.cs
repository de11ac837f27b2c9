/*
 * Groups the parsed rows by stage, so callers get a stage's whole list or null.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>A skin that the roulette after a stage can show.</summary>
public sealed class SkinSlotData : Data
{
    public int stage;
    public int skin_id;
    public int prob;

    private static RowGroups<SkinSlotData> Stages => Host.Current.Get<RowGroups<SkinSlotData>>();

    public static List<SkinSlotData>? GetDataList(int stage) => Stages.Find(stage);

    /// <summary>
    /// Max is 0 without rows, so an empty table gives null.
    /// </summary>
    public static List<SkinSlotData>? GetLastDataList() => Stages.Find(Stages.Max);

    public override void ParseJson() => Stages.Add(stage, this);
}
