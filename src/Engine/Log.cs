namespace Engine;

public enum ELogKind
{
    Info,
    Warning,
    Error,
}

/// <summary>Where the whole program writes what happened. Any thread may write.</summary>
public sealed class Log
{
    private readonly Lock _lock = new();

    public event Action<ELogKind, string>? Written;

    public int ErrorCount { get; private set; }

    public void Info(string text) => Write(ELogKind.Info, text);

    public void Warning(string text) => Write(ELogKind.Warning, text);

    public void Error(string text) => Write(ELogKind.Error, text);

    private void Write(ELogKind kind, string text)
    {
        lock (_lock)
        {
            if (kind == ELogKind.Error) ErrorCount++;
            Written?.Invoke(kind, text);
        }
    }
}
