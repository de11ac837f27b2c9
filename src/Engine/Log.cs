namespace Engine;

/// <summary>Where the whole program writes what happened. Any thread may write.</summary>
public sealed class Log
{
    private readonly Lock _lock = new();

    /// <summary>Every line.</summary>
    public event Action<ELogKind, string>? Written;

    /// <summary>Errors only, for those who don't care for the rest.</summary>
    public event Action<string>? ErrorWritten;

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
            ErrorWritten?.Invoke(text);
        }
    }
}
