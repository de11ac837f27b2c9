namespace Engine;

/// <summary>Where the whole program writes what happened. Any thread may write.</summary>
public sealed class Log
{
    private readonly Lock _lock = new();
    private readonly List<string> _unheard = [];
    private Action<string>? _errorWritten;

    /// <summary>Every line.</summary>
    public event Action<ELogKind, string>? Written;

    /// <summary>
    /// Errors only, for those who don't care for the rest. Each is told first what went wrong while nobody listened: the data folder
    /// opens before anybody can.
    /// </summary>
    public event Action<string>? ErrorWritten
    {
        add
        {
            lock (_lock)
            {
                _errorWritten += value;
                foreach (string text in _unheard) value?.Invoke(text);
            }
        }
        remove
        {
            lock (_lock) _errorWritten -= value;
        }
    }

    public int ErrorCount { get; private set; }

    /// <summary>Whether anybody reads more than errors. Lines that cost something to put together needn't be otherwise.</summary>
    public bool IsRead => Written is not null;

    public void Info(string text) => Write(ELogKind.Info, text);

    public void Warning(string text) => Write(ELogKind.Warning, text);

    public void Error(string text) => Write(ELogKind.Error, text);

    private void Write(ELogKind kind, string text)
    {
        lock (_lock)
        {
            Written?.Invoke(kind, text);
            if (kind != ELogKind.Error) return;
            ErrorCount++;
            if (_errorWritten is null) _unheard.Add(text);
            else _errorWritten(text);
        }
    }
}
