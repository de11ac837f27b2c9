/*
 * Marks the steps of one function in the log with a kind such as BEGIN or CALL. The Write
 * overloads skip building the line when nobody reads the log. What remains goes through Log to the
 * class printer, which adds the function's name and applies its own Enable switch.
 */
using Engine;

namespace Ostrel.Util;

/// <summary>Writes the log lines of one function through the printer of its class.</summary>
public sealed class FuncLogPrinter
{
    private readonly LogClassPrinter _parent;

    internal FuncLogPrinter(LogClassPrinter parent, string funcName)
    {
        _parent = parent;
        FuncName = funcName;
    }

    public string FuncName { get; }

    public void Begin(string? text = null) => Write("BEGIN", text);

    /// <summary>
    /// An interpolated string binds here rather than to the string overload. Its holes aren't even
    /// evaluated when nobody reads the log, so they must not hold needed side effects.
    /// </summary>
    public void Begin(LogText text) => Write("BEGIN", ref text);

    public void End(string? text = null) => Write("END", text);

    public void End(LogText text) => Write("END", ref text);

    /// <summary>An early exit.</summary>
    public void Stop(string? text = null) => Write("STOP", text);

    public void Stop(LogText text) => Write("STOP", ref text);

    /// <summary>A step inside the function.</summary>
    public void Proc(string? text = null) => Write("PROC", text);

    public void Proc(LogText text) => Write("PROC", ref text);

    public void Call(string callee, string? text = null) => Write("CALL", callee, text);

    /// <summary>The answer to an earlier <see cref="Call"/>.</summary>
    public void Callback(string callee, string? text = null) => Write("CALLBACK", callee, text);

    public void Log(string text) => _parent.Log(FuncName, text);

    public void Warning(string text) => _parent.Warning(FuncName, text);

    public void Error(string text) => _parent.Error(FuncName, text);

    /// <summary>
    /// Call("Load", "id 5") gives "CALL | Load | id 5"; without a text the trailing bar is left out
    /// too.
    /// </summary>
    private static string Join(string kind, string? text) => string.IsNullOrEmpty(text) ? kind : $"{kind} | {text}";

    private void Write(string kind, string? text)
    {
        if (Host.Current.Log.IsRead) Log(Join(kind, text));
    }

    private void Write(string kind, ref LogText text)
    {
        if (text.IsRead) Log(Join(kind, text.Finish()));
    }

    private void Write(string kind, string callee, string? text)
    {
        if (Host.Current.Log.IsRead) Log(Join($"{kind} | {callee}", text));
    }
}
