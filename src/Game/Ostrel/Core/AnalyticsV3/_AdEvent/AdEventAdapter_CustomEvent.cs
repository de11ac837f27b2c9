/*
 * Reports ads as custom events whose name gives the ad type and whose "action" gives what
 * happened: show, call or revenue. Paid ads go first to a revenue call of their own, which also
 * takes banners.
 */
using System.Globalization;

namespace Ostrel.Core.AnalyticsV3;

public sealed class AdEventAdapter_CustomEvent : AdEventAdapter
{
    public override void ReachedDisplayPlacement(EAdType adType, string placement) => Send(adType, placement, "show");

    public override void CallAd(EAdType adType, string placement) => Send(adType, placement, "call");

    public override void RevenuePaid(AdRevenuePaidInfo info)
    {
        string? type = info.AdType switch
        {
            EAdType.Banner => "banner",
            EAdType.Interstitial => "interstitial",
            EAdType.RewardedVideo => "reward",
            _ => null,
        };
        // App open and native ads end here, before anything is sent.
        if (type is null)
        {
            Stop($"Unsupported ad type. adType: {info.AdType}");
            return;
        }

        App.Services.CustomEvents.SendAdRevenue(type, info.NetworkName, info.AdUnitId, info.Placement, info.Revenue);
        // A banner has a revenue type but no event name, so it stops after the call above, while
        // interstitials and rewarded videos send both.
        if (EventNameOf(info.AdType) is not { } name) return;
        // The values are texts, and the invariant culture writes 0.5 with a point whatever the
        // player's language.
        App.Services.CustomEvents.Send(name, new OrderedDictionary<string, string>
        {
            ["action"] = "revenue",
            ["unit_id"] = info.AdUnitId,
            ["placement"] = info.Placement,
            ["network_name"] = info.NetworkName,
            ["network_placement"] = info.NetworkPlacement,
            ["revenue"] = info.Revenue.ToString(CultureInfo.InvariantCulture),
        });
    }

    private static string? EventNameOf(EAdType adType) => adType switch
    {
        EAdType.Interstitial => "ad_is",
        EAdType.RewardedVideo => "ad_rv",
        _ => null,
    };

    /// <summary>
    /// Banners have no name either, so showing or calling one is only logged.
    /// </summary>
    private void Send(EAdType adType, string placement, string action)
    {
        if (EventNameOf(adType) is not { } name) Stop($"Unsupported ad type. adType: {adType}");
        else App.Services.CustomEvents.Send(name, new OrderedDictionary<string, string> { ["action"] = action, ["placement"] = placement });
    }
}
