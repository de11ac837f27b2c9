/*
 * Answers each ad event with a log line, so that an adapter overrides only what its service takes.
 */
namespace Ostrel.Core.AnalyticsV3;

public abstract class AdEventAdapter() : BaseEventAdapter("AnalyticsV3.AdEvent.Adapter")
{
    public virtual void ReachedDisplayPlacement(EAdType adType, string placement) => DoNothing();

    public virtual void CallAd(EAdType adType, string placement) => DoNothing();

    public virtual void RevenuePaid(AdRevenuePaidInfo info) => DoNothing();
}
