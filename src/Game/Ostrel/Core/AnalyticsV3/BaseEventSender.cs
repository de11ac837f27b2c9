using System.Runtime.CompilerServices;
using Ostrel.Util;

namespace Ostrel.Core.AnalyticsV3;

/// <summary>Tells every outside service of one kind of event, one after the other.</summary>
/// <param name="className">As it stands in the log.</param>
public abstract class BaseEventSender<T>(string className) : IEventSender
    where T : class, IBaseEventAdapter
{
    private List<T>? _adapters;

    protected LogClassPrinter Printer { get; } = new(className, AnalyticsManager.LOG_COLOR);

    public void Init()
    {
        if (_adapters is not null) return;
        _adapters = [];
        TryAppendAdapters();
    }

    public void Release()
    {
        foreach (var adapter in _adapters ?? []) adapter.Release();
        _adapters = null;
    }

    /// <summary>In the order in which they are told.</summary>
    protected abstract void TryAppendAdapters();

    protected void Append(params ReadOnlySpan<T> adapters) => _adapters!.AddRange(adapters);

    /// <param name="text">What is told, for the log.</param>
    /// <param name="call">What is told. It is handed on, so that telling it takes no memory.</param>
    /// <param name="tell">Tells it to one of them.</param>
    /// <param name="function">Who sends it.</param>
    protected void FanOut<TCall>(LogText text, TCall call, Action<T, TCall> tell, [CallerMemberName] string function = "")
    {
        var printer = Printer.GetFuncPrinter(function);
        printer.Begin(text);
        foreach (var adapter in _adapters ?? []) tell(adapter, call);
        printer.End();
    }
}
