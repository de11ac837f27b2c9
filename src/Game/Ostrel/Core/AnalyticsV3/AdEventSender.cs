/*
 * Reports ad placements and keeps the player's ad totals. Calls and shows go straight out as "ad"
 * events, while a paid ad must first pass two checks in RevenuePaid. Only then are the totals in
 * User raised and saved, and an "ad_impression" event follows.
 */
using System.Globalization;
using Ostrel.BuildTools;
using Ostrel.Util;

namespace Ostrel.Core.AnalyticsV3;

/// <summary>Reports what is shown and paid.</summary>
public sealed class AdEventSender
{
    private static readonly LogClassPrinter Printer = new("AnalyticsV3.AdEvent.Sender", "#5588ff");

    public void ReachedDisplayPlacement(EAdType adType, string placement) => Send(adType, placement, "show");

    public void CallAd(EAdType adType, string placement) => Send(adType, placement, "call");

    /// <summary>Adds a paid ad to the player's record. Places that aren't the game's own don't count.</summary>
    public void RevenuePaid(AdRevenuePaidInfo info)
    {
        if (info.Revenue <= 0)
        {
            Printer.Log("RevenuePaid", "Has invalid info");
            return;
        }

        if (info.AdUnitId is "" || !IsValidAdUnitId(info.AdUnitId))
        {
            Printer.Log("RevenuePaid", "Invalid adUnitId");
            return;
        }

        // The type decides only about the extra counters. An interstitial paying 0.02 raises
        // IsImpressionCount, TotalIaaRev and AdImpressionCount; a rewarded video also adds to
        // TotalAdRvRev and replaces LastRvRev. Other types change just the two common totals
        // below.
        if (info.AdType == EAdType.RewardedVideo)
        {
            User.RvImpressionCount++;
            User.TotalAdRvRev += (float)info.Revenue;
            User.LastRvRev = (float)info.Revenue;
        }
        else if (info.AdType == EAdType.Interstitial)
        {
            User.IsImpressionCount++;
        }

        User.TotalIaaRev += (float)info.Revenue;
        User.AdImpressionCount++;
        User.Save();
        App.Services.CustomEvents.Send("ad_impression", new OrderedDictionary<string, string>
        {
            ["type"] = info.AdType.ToString(),
            ["network"] = info.NetworkName,
            ["placement"] = info.Placement,
            ["revenue"] = info.Revenue.ToString(CultureInfo.InvariantCulture),
        });
    }

    /// <summary>
    /// An ad counts only if its id equals one of the three in BuildSetting exactly, including upper
    /// and lower case.
    /// </summary>
    private static bool IsValidAdUnitId(string adUnitId) =>
        adUnitId == BuildSetting.INTERSTITIAL_AD_ID || adUnitId == BuildSetting.REWARDED_AD_ID || adUnitId == BuildSetting.BANNER_AD_ID;

    private static void Send(EAdType adType, string placement, string action) =>
        App.Services.CustomEvents.Send("ad", new OrderedDictionary<string, string>
        {
            ["type"] = adType.ToString(),
            ["placement"] = placement,
            ["action"] = action,
        });
}
