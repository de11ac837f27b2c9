/*
 * Passes on paid ads alone; the other ad events only reach the log.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class AdEventAdapter_Attribution : AdEventAdapter
{
    public override void RevenuePaid(AdRevenuePaidInfo info) => AttributionEventHelper.AdRevenuePaid(info);
}
