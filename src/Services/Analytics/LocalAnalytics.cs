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

    public ITrace Trace(string name) => new Stretch(name, write);

    private sealed class Stretch(string name, Action<string>? write) : ITrace
    {
        private readonly long _start = Stopwatch.GetTimestamp();
        private readonly Dictionary<string, object> _notes = [];

        public void PutAttribute(string key, string value) => _notes[key] = value;

        public void IncrementMetric(string name, int amount) => _notes[name] = amount + (_notes.GetValueOrDefault(name) as int? ?? 0);

        public void Dispose()
        {
            double seconds = Stopwatch.GetElapsedTime(_start).TotalSeconds;
            string notes = string.Concat(_notes.Select(static note => $", {note.Key}: {note.Value}"));
            write?.Invoke($"[Analytics] {name} took {seconds:0.00} s{notes}");
        }
    }
}
