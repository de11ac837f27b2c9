namespace Ostrel.Core.AnalyticsV3;

/// <summary>One value of an event.</summary>
public class AnalyticsParam<T>
{
    public string Key { get; set; } = "";

    public T Value { get; set; } = default!;
}
