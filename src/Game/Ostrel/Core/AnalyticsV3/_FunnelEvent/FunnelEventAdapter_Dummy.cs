namespace Ostrel.Core.AnalyticsV3;

/// <summary>Only writes into the log what a service would hear.</summary>
public sealed class FunnelEventAdapter_Dummy : FunnelEventAdapter
{
    public override void Send(string category, string action, string eventLog) =>
        Note($"category: {category},  action: {action},  eventLog: {eventLog}");
}
