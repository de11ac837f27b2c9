namespace Ostrel.Core.AnalyticsV3;

/// <summary>Sends events that have a name and values of their own.</summary>
/// <param name="className">As it stands in the log.</param>
public abstract class ParamEventSender<T>(string className) : BaseEventSender<T>(className)
    where T : ParamEventAdapter
{
    public void Send(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList)
    {
        if (string.IsNullOrEmpty(eventName))
        {
            Printer.GetFuncPrinter(nameof(Send)).Stop("eventName is null or empty");
            return;
        }

        FanOut(
            $"eventName: {eventName}",
            (eventName, stringParamList, longParamList, doubleParamList),
            static (adapter, call) => adapter.Send(call.eventName, call.stringParamList, call.longParamList, call.doubleParamList));
    }
}
