namespace Services.CrashLog;

/// <summary>Keeps what went wrong.</summary>
public interface ICrashLog
{
    void Record(string text);
}
