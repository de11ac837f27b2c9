namespace Ostrel.Statics;

/// <summary>What happens at a step of the game flow, and when.</summary>
public sealed class FlowEventData : Data
{
    public int flow_type;
    public int condition_type;
    public int comparison_type;
    public int factor;
    public int event_type;

    public EFlowType FlowType => (EFlowType)flow_type;

    public EConditionType ConditionType => (EConditionType)condition_type;

    public EComparisonType ComparisonType => (EComparisonType)comparison_type;

    public EFlowEventType EventType => (EFlowEventType)event_type;
}
