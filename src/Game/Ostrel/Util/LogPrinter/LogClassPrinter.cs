/*
 * Formats and writes the log lines of one class, and hands out one shared FuncLogPrinter per
 * function name, whose lines come back through Log, Warning and Error here.
 */
using System.Collections.Concurrent;
using Engine;

namespace Ostrel.Util;

/// <summary>Writes the log lines of one class, all in the shape "[Ostrel.Class.Function] text".</summary>
public sealed class LogClassPrinter(string className, string colorHex)
{
    // Printers are shared by all threads.
    private readonly ConcurrentDictionary<string, FuncLogPrinter> _funcPrinterSet = [];

    public string ClassName { get; } = className;

    public string ColorHex { get; } = colorHex.StartsWith('#') ? colorHex : "#" + colorHex;

    public bool Enable { get; init; } = true;

    public void Log(string funcName, string text)
    {
        if (Enable && Host.Current.Log.IsRead) Host.Current.Log.Info(Line(funcName, text));
    }

    public void Warning(string funcName, string text)
    {
        if (Enable && Host.Current.Log.IsRead) Host.Current.Log.Warning(Line(funcName, text));
    }

    public void Error(string funcName, string text)
    {
        // Unlike the other two, errors are written even when nobody reads the log; only Enable
        // silences them.
        if (Enable) Host.Current.Log.Error(Line(funcName, text));
    }

    /// <summary>
    /// Threads that race for a new name may each build a printer, but all get the one that was
    /// stored.
    /// </summary>
    public FuncLogPrinter GetFuncPrinter(string funcName) =>
        _funcPrinterSet.GetOrAdd(funcName, static (name, parent) => new FuncLogPrinter(parent, name), this);

    private string Line(string funcName, string text) => $"[Ostrel.{ClassName}.{funcName}] {text}";
}
