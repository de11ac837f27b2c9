namespace Ostrel.Core.AnalyticsV3;

public sealed class VerboseEventSender()
    : BaseEventSender<VerboseEventAdapter>("AnalyticsV3.VerboseEvent.Sender"), IVerboseEventSender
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

    protected override void TryAppendAdapters() => Append(new VerboseEventAdapter_CustomEvent());
}
