/*
 * Sends each funnel step to the services once and remembers it in the preferences. Init has to
 * come first, since a step is marked even when no adapter is there to hear it.
 */
using Engine;

namespace Ostrel.Core.AnalyticsV3;

public sealed class FunnelEventSender() : BaseEventSender<FunnelEventAdapter>("AnalyticsV3.FunnelEvent.Sender"), IFunnelEventSender
{
    public void Send(string category, string action, string eventLog)
    {
        string key = $"{category}:{action}:{eventLog}";
        if (Host.Current.Preferences.Has(key))
        {
            Printer.GetFuncPrinter(nameof(Send)).Stop("Already sent event.");
            return;
        }

        FanOut(
            $"category: {category},  action: {action},  eventLog: {eventLog}",
            (category, action, eventLog),
            static (adapter, call) => adapter.Send(call.category, call.action, call.eventLog));
        // Marked after the telling, so a step stays open if an adapter throws.
        Host.Current.Preferences.Set(key, 1);
    }

    protected override void TryAppendAdapters() => Append(new FunnelEventAdapter_CustomEvent(), new FunnelEventAdapter_GameStats());
}
