/*
 * Answers funnel steps with a log line unless an adapter overrides it.
 */
namespace Ostrel.Core.AnalyticsV3;

public abstract class FunnelEventAdapter() : BaseEventAdapter("AnalyticsV3.FunnelEvent.Adapter")
{
    public virtual void Send(string category, string action, string eventLog) => DoNothing();
}
