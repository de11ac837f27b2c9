/*
 * Merges the three lists into objects, so numbers stay numbers, then logs and sends them. Empty
 * texts are kept, unlike in the adapter for custom events.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class MeaningfulEventAdapter_GameStats : MeaningfulEventAdapter
{
    public override void Send(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList)
    {
        var values = new AnalyticsParamSet(stringParamList, longParamList, doubleParamList).ToObjects();
        PrintParams(values);
        App.Services.GameStats.SendDesign(eventName, values);
    }
}
