using System.Runtime.CompilerServices;
using Engine;

namespace Ostrel.Util;

/// <summary>The text of a log line, put together only when somebody reads the log. Callers write an ordinary <c>$"..."</c>.</summary>
[InterpolatedStringHandler]
public ref struct LogText
{
    private DefaultInterpolatedStringHandler _text;

    public LogText(int literalLength, int formattedCount, out bool isRead)
    {
        isRead = Host.Current.Log.IsRead;
        _text = isRead ? new DefaultInterpolatedStringHandler(literalLength, formattedCount) : default;
        IsRead = isRead;
    }

    public bool IsRead { get; }

    public void AppendLiteral(string text) => _text.AppendLiteral(text);

    public void AppendFormatted<T>(T value) => _text.AppendFormatted(value);

    public void AppendFormatted<T>(T value, string? format) => _text.AppendFormatted(value, format);

    public string Finish() => IsRead ? _text.ToStringAndClear() : "";
}
