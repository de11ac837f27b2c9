/*
 * Offers AttributionEventHelper.TrackEvent through an interface, with its check for repeats.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class AttributionEventSender : IAttributionEventSender
{
    public void TrackEvent(string token) => AttributionEventHelper.TrackEvent(token);
}
