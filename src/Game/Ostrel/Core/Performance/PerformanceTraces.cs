using Engine;
using Services.Traces;

namespace Ostrel.Core.Performance;

/// <summary>
/// Measures stretches of time by their names, so that one callback can begin what another one ends. A service that fails costs a
/// warning, never the game.
/// </summary>
public static class PerformanceTraces
{
    private const string Hint = "The service may not be initialized.";

    private static Dictionary<string, ITrace?> Running => Host.Current.Get<Registry>().Running;

    public static void StartTrace(string name)
    {
        if (!Running.TryGetValue(name, out var trace)) Running[name] = trace = Create(name);
        Do(trace, static trace => trace.Start(), $"Trace '{name}' could not be started.");
    }

    public static void StopTrace(string name)
    {
        if (!TryFind(name, out var trace)) return;
        Running.Remove(name);
        Do(trace, static trace => trace.Stop(), $"Trace '{name}' could not be stopped.");
    }

    /// <summary>Forgets it without a result.</summary>
    public static void CancelTrace(string name)
    {
        if (TryFind(name, out _)) Running.Remove(name);
    }

    public static void PutAttribute(string name, string key, string value)
    {
        if (TryFind(name, out var trace))
            Do(trace, trace => trace.PutAttribute(key, value), $"Trace '{name}' could not be given {key} = {value}.");
    }

    public static void IncrementMetric(string name, string metric, int amount)
    {
        if (TryFind(name, out var trace))
            Do(trace, trace => trace.IncrementMetric(metric, amount), $"Trace '{name}' could not add {amount} to {metric}.");
    }

    // Registered even if the service has none for it, so that a name that was started can be stopped.
    private static ITrace? Create(string name)
    {
        try
        {
            return App.Services.Traces.Create(name);
        }
        catch (Exception e)
        {
            Host.Current.Log.Warning($"The service of traces is not available: {e.Message}");
            return null;
        }
    }

    private static bool TryFind(string name, out ITrace? trace)
    {
        if (Running.TryGetValue(name, out trace)) return true;
        Host.Current.Log.Warning($"Trace '{name}' does not exist.");
        return false;
    }

    private static void Do(ITrace? trace, Action<ITrace> action, string failure)
    {
        try
        {
            if (trace is null) Host.Current.Log.Warning($"{failure} {Hint}");
            else action(trace);
        }
        catch (Exception e)
        {
            Host.Current.Log.Warning($"{failure} {e.Message}");
        }
    }

    private sealed class Registry
    {
        public Dictionary<string, ITrace?> Running { get; } = [];
    }
}
