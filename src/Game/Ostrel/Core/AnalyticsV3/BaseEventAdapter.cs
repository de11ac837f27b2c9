using System.Runtime.CompilerServices;
using Ostrel.Util;

namespace Ostrel.Core.AnalyticsV3;

/// <summary>An adapter whose service cares for nothing but what it overrides.</summary>
/// <param name="className">As it stands in the log.</param>
public abstract class BaseEventAdapter(string className) : IBaseEventAdapter
{
    protected LogClassPrinter Printer { get; } = new(className, AnalyticsManager.LOG_COLOR);

    public virtual void Init() => Printer.Log(nameof(Init), "CALLED");

    public virtual void Release() => Printer.Log(nameof(Release), "CALLED");

    protected void DoNothing([CallerMemberName] string function = "") => Printer.Log(function, "Do nothing.");

    protected void Note(LogText text, [CallerMemberName] string function = "") => Printer.GetFuncPrinter(function).Proc(text);

    protected void Stop(LogText text, [CallerMemberName] string function = "") => Printer.GetFuncPrinter(function).Stop(text);
}
