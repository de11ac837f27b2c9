namespace Ostrel.Core.AnalyticsV3;

/// <summary>Reports how far players get.</summary>
public interface IFunnelEventSender
{
    /// <summary>Each step once for each player.</summary>
    void Send(string category, string action, string eventLog);
}
