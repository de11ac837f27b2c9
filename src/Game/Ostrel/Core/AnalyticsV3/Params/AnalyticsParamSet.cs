namespace Ostrel.Core.AnalyticsV3;

/// <summary>All values of an event.</summary>
public sealed class AnalyticsParamSet
{
    public AnalyticsStringParamList StringParamList { get; set; } = new();

    public AnalyticsLongParamList LongParamList { get; set; } = new();

    public AnalyticsDoubleParamList DoubleParamList { get; set; } = new();
}
