using System.Diagnostics;

namespace Services.Analytics;

/// <summary>Tells a log what it hears. Nothing leaves this computer.</summary>
/// <param name="write">None hears nothing.</param>
public sealed class LocalAnalytics(Action<string>? write = null) : IAnalytics
{
    public void Send(string name, IReadOnlyDictionary<string, object>? parameters = null)
    {
        var words = parameters?.Select(static pair => $"{pair.Key}: {pair.Value}") ?? [];
        write?.Invoke($"[Analytics] {name} {string.Join(", ", words)}");
    }

    public void SetUserProperty(string name, string value) => write?.Invoke($"[Analytics] the player's {name} is {value}");

    public IDisposable Trace(string name) => new Stretch(name, write);

    private sealed class Stretch(string name, Action<string>? write) : IDisposable
    {
        private readonly long _start = Stopwatch.GetTimestamp();

        public void Dispose() => write?.Invoke($"[Analytics] {name} took {Stopwatch.GetElapsedTime(_start).TotalSeconds:0.00} s");
    }
}
