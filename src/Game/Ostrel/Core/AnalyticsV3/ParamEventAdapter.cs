namespace Ostrel.Core.AnalyticsV3;

/// <summary>An adapter for events that have a name and values of their own.</summary>
/// <param name="className">As it stands in the log.</param>
public abstract class ParamEventAdapter(string className) : BaseEventAdapter(className)
{
    public virtual void Send(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList) => DoNothing();

    /// <summary>Writes into the log what a service would hear.</summary>
    protected void Note(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList)
    {
        Note($"eventName: {eventName}", nameof(Send));
        var printer = Printer.GetFuncPrinter(nameof(Send));
        stringParamList?.Print(printer, "  - str : {0} = {1}");
        longParamList?.Print(printer, "  - lon : {0} = {1}");
        doubleParamList?.Print(printer, "  - dou : {0} = {1}");
    }
}
