using Engine;

namespace Ostrel.Util;

/// <summary>Keeps the last log lines of this run, and shows them over the game.</summary>
public sealed class LogViewer : SingletonBase<LogViewer>
{
    private const string PATH_VIEW = "Ostrel/LogView";
    private const int MostLines = 100;

    // Any thread may write.
    private readonly Lock _lock = new();
    private readonly Queue<LogLine> _lines = [];
    private LogView? _view;

    /// <summary>Begins to keep what is written.</summary>
    public void Init() => Host.Current.Log.Written += Keep;

    public void Show()
    {
        ObjectUtil.SafeDestroy(_view);
        _view = ObjectUtil.OpenView<LogView>(PATH_VIEW);
        // A copy: whoever logs meanwhile waits for nobody.
        LogLine[] lines;
        lock (_lock) lines = [.. _lines];
        _view?.Show(lines);
    }

    private void Keep(ELogKind kind, string text)
    {
        lock (_lock)
        {
            if (_lines.Count == MostLines) _lines.Dequeue();
            _lines.Enqueue(new LogLine(kind, text));
        }
    }
}
