/*
 * Hands ad events to AnalyticsEventHelper. Reaching a place and asking for an ad share one call
 * there, told apart by "show" and "call".
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class AdEventAdapter_Analytics : AdEventAdapter
{
    public override void ReachedDisplayPlacement(EAdType adType, string placement) =>
        AnalyticsEventHelper.SendAdEvent(adType, placement, "show");

    public override void CallAd(EAdType adType, string placement) => AnalyticsEventHelper.SendAdEvent(adType, placement, "call");

    public override void RevenuePaid(AdRevenuePaidInfo info) => AnalyticsEventHelper.AdRevenuePaid(info);
}
