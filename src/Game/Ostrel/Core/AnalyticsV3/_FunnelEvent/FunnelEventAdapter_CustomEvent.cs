/*
 * Puts the whole step into the event's name, as category_eventLog_action, and sends no values with
 * it.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class FunnelEventAdapter_CustomEvent : FunnelEventAdapter
{
    public override void Send(string category, string action, string eventLog) =>
        App.Services.CustomEvents.Send($"{category}_{eventLog}_{action}", new OrderedDictionary<string, string>());
}
