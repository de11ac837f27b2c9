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

    public void Begin(string? text = null) => Log(Join("BEGIN", text));

    public void End(string? text = null) => Log(Join("END", text));

    /// <summary>An early exit.</summary>
    public void Stop(string? text = null) => Log(Join("STOP", text));

    /// <summary>A step inside the function.</summary>
    public void Proc(string? text = null) => Log(Join("PROC", text));

    public void Call(string callee, string? text = null) => Log(Join("CALL | " + callee, text));

    /// <summary>The answer to an earlier <see cref="Call"/>.</summary>
    public void Callback(string callee, string? text = null) => Log(Join("CALLBACK | " + callee, text));

    public void Log(string text) => _parent.Log(FuncName, text);

    public void Warning(string text) => _parent.Warning(FuncName, text);

    public void Error(string text) => _parent.Error(FuncName, text);

    private static string Join(string kind, string? text) => string.IsNullOrEmpty(text) ? kind : $"{kind} | {text}";
}
