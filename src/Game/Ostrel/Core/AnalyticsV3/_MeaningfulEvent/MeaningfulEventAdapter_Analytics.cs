/*
 * Forwards the event with its three lists still apart, and leaves it to AnalyticsEventHelper what
 * becomes of them.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class MeaningfulEventAdapter_Analytics : MeaningfulEventAdapter
{
    public override void Send(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList) =>
        AnalyticsEventHelper.MeaningfulEvent(eventName, stringParamList, longParamList, doubleParamList);
}
