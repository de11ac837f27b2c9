namespace Ostrel.Core.AnalyticsV3;

public sealed class MeaningfulEventSender()
    : BaseEventSender<MeaningfulEventAdapter>("AnalyticsV3.MeaningfulEvent.Sender"), IMeaningfulEventSender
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

    protected override void TryAppendAdapters() => Append(
        new MeaningfulEventAdapter_CustomEvent(),
        new MeaningfulEventAdapter_GameStats(),
        new MeaningfulEventAdapter_Analytics());
}
