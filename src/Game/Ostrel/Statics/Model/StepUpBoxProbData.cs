using Engine;

namespace Ostrel.Statics;

/// <summary>A filling that a box of the daily offer can have.</summary>
public sealed class StepUpBoxProbData : Data
{
    public int type;
    public int reward_group;
    public int prob;

    public EStepUpBoxType Type => (EStepUpBoxType)type;

    private static RowGroups<StepUpBoxProbData> Boxes => Host.Current.Get<RowGroups<StepUpBoxProbData>>();

    public static List<StepUpBoxProbData>? GetGroupData(EStepUpBoxType type) => Boxes.Find((int)type);

    public override void ParseJson() => Boxes.Add(type, this);
}
