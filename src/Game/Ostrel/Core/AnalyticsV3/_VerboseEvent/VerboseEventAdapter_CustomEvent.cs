/*
 * Sends verbose events to the custom event service as texts, with the state of the A/B test added.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class VerboseEventAdapter_CustomEvent : VerboseEventAdapter
{
    public override void Send(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList)
    {
        var manager = AnalyticsManager.Instance;
        // The two test values go with every event, so one without text parameters needs a list
        // too.
        stringParamList ??= new AnalyticsStringParamList();
        stringParamList.Add("ab_status", manager.IsOnABTest ? "on" : "off");
        stringParamList.Add("ab_config", manager.ABTestConfig);
        App.Services.CustomEvents.Send(
            eventName, new AnalyticsParamSet(stringParamList, longParamList, doubleParamList).ToTexts());
    }
}
