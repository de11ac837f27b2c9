/*
 * Lets adapters log the values as merged for their service; outside development builds PrintParams
 * returns before it walks them.
 */
using Ostrel.BuildTools;

namespace Ostrel.Core.AnalyticsV3;

public abstract class MeaningfulEventAdapter() : ParamEventAdapter("AnalyticsV3.MeaningfulEvent.Adapter")
{
    protected void PrintParams<T>(OrderedDictionary<string, T> values)
    {
        if (!BuildSetting.IS_DEV) return;
        Printer.Log(nameof(Send), "params");
        foreach (var (key, value) in values) Printer.Log(nameof(Send), $"  - key: {key},  value: {value}");
    }
}
