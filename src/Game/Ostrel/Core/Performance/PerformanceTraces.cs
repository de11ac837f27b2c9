using Engine;
using Services.Traces;

namespace Ostrel.Core.Performance;

/// <summary>Measures stretches of time by their names, so that one callback can begin what another one ends.</summary>
public static class PerformanceTraces
{
    private static Dictionary<string, ITrace> Running => Host.Current.Get<Registry>().Running;

    public static void StartTrace(string name)
    {
        if (!Running.TryGetValue(name, out var trace)) Running[name] = trace = App.Services.Traces.Create(name);
        trace.Start();
    }

    public static void StopTrace(string name)
    {
        if (Find(name) is not { } trace) return;
        Running.Remove(name);
        trace.Stop();
    }

    /// <summary>Forgets it without a result.</summary>
    public static void CancelTrace(string name)
    {
        if (Find(name) is not null) Running.Remove(name);
    }

    public static void PutAttribute(string name, string key, string value) => Find(name)?.PutAttribute(key, value);

    public static void IncrementMetric(string name, string metric, int amount) => Find(name)?.IncrementMetric(metric, amount);

    private static ITrace? Find(string name)
    {
        if (Running.TryGetValue(name, out var trace)) return trace;
        Host.Current.Log.Warning($"Trace '{name}' does not exist.");
        return null;
    }

    private sealed class Registry
    {
        public Dictionary<string, ITrace> Running { get; } = [];
    }
}
