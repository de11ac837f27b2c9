/*
 * Merges the three lists into texts, logs them and sends them under the event's name. Empty texts
 * are dropped, and a repeated name keeps its first value.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class MeaningfulEventAdapter_CustomEvent : MeaningfulEventAdapter
{
    public override void Send(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList)
    {
        var values = new AnalyticsParamSet(stringParamList, longParamList, doubleParamList).ToTexts();
        PrintParams(values);
        App.Services.CustomEvents.Send(eventName, values);
    }
}
