/*
 * Checks paid ads, adds them to the player's counters and then tells each service; the other two
 * events are passed on unchecked. Init has to come first, since it fills the list of adapters that
 * FanOut walks.
 */
using Ostrel.BuildTools;

namespace Ostrel.Core.AnalyticsV3;

public sealed class AdEventSender() : BaseEventSender<AdEventAdapter>("AnalyticsV3.AdEvent.Sender"), IAdEventSender
{
    public void ReachedDisplayPlacement(EAdType adType, string placement) => FanOut(
        $"adType: {adType},  placement: {placement}",
        (adType, placement),
        static (adapter, call) => adapter.ReachedDisplayPlacement(call.adType, call.placement));

    public void CallAd(EAdType adType, string placement) => FanOut(
        $"adType: {adType},  placement: {placement}",
        (adType, placement),
        static (adapter, call) => adapter.CallAd(call.adType, call.placement));

    /// <summary>Adds a paid ad to the player's record and reports it. Places that aren't the game's own don't count.</summary>
    public void RevenuePaid(AdRevenuePaidInfo info)
    {
        var printer = Printer.GetFuncPrinter(nameof(RevenuePaid));
        // An ad that paid zero or less is neither counted nor reported.
        if (info.Revenue <= 0)
        {
            printer.Stop("Has invalid info");
            return;
        }

        if (!IsValidAdUnitId(info.AdUnitId))
        {
            printer.Stop("Invalid adUnitId");
            return;
        }

        // Counting has to come before telling, because AttributionEventHelper looks up its tokens
        // by these counters: the tenth rewarded video must already read 10 there.
        Count(info.AdType, (float)info.Revenue);
        FanOut($"{info}", info, static (adapter, info) => adapter.RevenuePaid(info));
    }

    protected override void TryAppendAdapters() => Append(
        new AdEventAdapter_Attribution(),
        new AdEventAdapter_CustomEvent(),
        new AdEventAdapter_GameStats(),
        new AdEventAdapter_Analytics());

    // A place that is switched off has no name.
    private static bool IsValidAdUnitId(string adUnitId) =>
        adUnitId.Length > 0 &&
        (adUnitId == BuildSetting.INTERSTITIAL_AD_ID || adUnitId == BuildSetting.REWARDED_AD_ID || adUnitId == BuildSetting.BANNER_AD_ID);

    /// <summary>
    /// A rewarded video that paid 0.02 adds it to TotalAdRvRev and TotalIaaRev and replaces
    /// LastRvRev. An interstitial raises its own count, but its revenue goes only into TotalIaaRev.
    /// </summary>
    private static void Count(EAdType adType, float revenue)
    {
        if (adType == EAdType.RewardedVideo)
        {
            User.RvImpressionCount++;
            User.TotalAdRvRev += revenue;
            User.LastRvRev = revenue;
        }
        else if (adType == EAdType.Interstitial)
        {
            User.IsImpressionCount++;
        }

        // Reached for banners too, so AdImpressionCount can be more than the two separate counts
        // together.
        User.TotalIaaRev += revenue;
        User.AdImpressionCount++;
        User.Save();
    }
}
