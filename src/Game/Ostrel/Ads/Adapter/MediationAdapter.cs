/*
 * Connects the game's ad requests to the network and, where one is set up, to a bidding partner.
 * Init has to come first: it subscribes OnReported, starts both and, once the network is up,
 * begins the loads. From then on the reports drive the work, and OnReported sorts them by format
 * to their handlers. These share LoadWithBid for loading, Co_Later and PauseAfter for retries, and
 * the trace methods for timing.
 */
using System.Collections;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Core.Audio;
using Ostrel.Core.Performance;
using Ostrel.Util;
using Services.Ads;

namespace Ostrel.Ads.Adapter;

/// <summary>
/// The road to the ad network. It loads ahead of time, tries again after failures, and answers every request within ten seconds
/// of play unless a full screen is open by then.
/// </summary>
public sealed partial class MediationAdapter(IAdNetwork network, IBidPartner partner) : IAdapter
{
    // Whoever was asked to show something and stays silent for so long won't show it any more.
    private const float DisplayTime = 5; // seconds
    /// <summary>
    /// The pauses run 2, 4, 8, 16, 32, 64 seconds; from the sixth failure on they stay at 64.
    /// </summary>
    private const int LongestPause = 6; // as a power of two, in seconds

    private static readonly LogClassPrinter Printer = new("MediationAdapter", "#ffaa00");

    private readonly PreBidSetting? _slots = PreBidSetting.Instance;
    /// <summary>
    /// Full-screen formats whose one bid has already been asked for; the banner is never put in.
    /// </summary>
    private readonly HashSet<EAdFormat> _bidFor = [];
    private bool _isInitialized;

    /// <summary>
    /// False with no setting or an empty AppId. Where it is true _slots isn't null, which the uses
    /// of _slots! lean on.
    /// </summary>
    private bool HasPartner => _slots is { AppId.Length: > 0 };

    public void OnPause(bool isPaused)
    {
    }

    public void Init()
    {
        // A second run would subscribe OnReported twice and handle each report double.
        if (_isInitialized) return;
        _isInitialized = true;
        if (HasPartner) partner.Start(_slots!.AppId, isTest: BuildSetting.IS_DEV);
        network.Reported += OnReported;
        network.SetMuted(AudioManager.IsMuteSFX);
        network.Start(BuildSetting.AD_KEY, () =>
        {
            // Consent goes in before the first loads. No banner is loaded here; it waits for
            // LoadBanner or ShowBanner.
            network.SetConsent(ConsentHelper.CanRequestAds, doNotSell: false);
            LoadInterstitial("");
            LoadRewardedAd();
            LoadMREC();
        });
    }

    // Each further failure doubles the pause before the next try.
    private static float PauseAfter(int failures) => MathF.Pow(2, Math.Min(LongestPause, failures));

    /// <summary>
    /// A caller that keeps the routine in a field can replace or release it. The others keep no
    /// hold on it, so their call must check for itself what still holds.
    /// </summary>
    private static IEnumerator Co_Later(float seconds, Action call)
    {
        yield return Wait.Seconds(seconds);
        call();
    }

    private static void PutAttributes(string trace, AdReport report)
    {
        // The trailing underscore keeps what the closing report says apart from what StartTrace
        // put under the plain names.
        PerformanceTraces.PutAttribute(trace, "AdUnitId_", report.UnitId);
        if (report.Error.Length > 0) PerformanceTraces.PutAttribute(trace, "Error", report.Error);
        if (report.Network.Length > 0) PerformanceTraces.PutAttribute(trace, "Network_", report.Network);
        if (report.NetworkPlacement.Length > 0) PerformanceTraces.PutAttribute(trace, "Placement_", report.NetworkPlacement);
    }

    private static void StartTrace(string trace, string unitId, string placement)
    {
        PerformanceTraces.StartTrace(trace);
        PerformanceTraces.PutAttribute(trace, "AdUnitId", unitId);
        if (placement.Length > 0) PerformanceTraces.PutAttribute(trace, "Placement", placement);
    }

    // From what came on the screen to its end.
    private static void StartTrace(string trace, AdReport report)
    {
        StartTrace(trace, report.UnitId, report.NetworkPlacement);
        PerformanceTraces.PutAttribute(trace, "Network", report.Network);
    }

    private static void StopTrace(string trace, AdReport report)
    {
        PutAttributes(trace, report);
        PerformanceTraces.StopTrace(trace);
    }

    private void OnReported(AdReport report)
    {
        Printer.Log("OnReported", $"{report.Format} {report.Event} {report.Placement} {report.Error}");
        if (report.Event == EAdEvent.RevenuePaid) TellRevenue(report);
        else if (report.Format == EAdFormat.Interstitial) OnInterstitial(report);
        else if (report.Format == EAdFormat.Rewarded) OnRewarded(report);
        else if (report.Format == EAdFormat.Banner) OnBanner(report);
        else if (report.Format == EAdFormat.Mrec) OnMREC(report);
    }

    private static void TellRevenue(AdReport report)
    {
        EAdType? type = report.Format switch
        {
            EAdFormat.Banner => EAdType.Banner,
            EAdFormat.Interstitial => EAdType.Interstitial,
            EAdFormat.Rewarded => EAdType.RewardedVideo,
            _ => null,
        };
        // Rectangles, like other formats without a type above, end here and aren't told.
        if (type is not { } known) return;
        AnalyticsManager.Instance.AdEvent?.RevenuePaid(new AdRevenuePaidInfo(
            known, report.Network, report.UnitId, report.Placement, report.NetworkPlacement, report.Revenue, report.Waterfall));
    }

    /// <summary>Loads at once, or with the partner's bid: for a full screen only the first time.</summary>
    private void LoadWithBid(EAdFormat format, string unitId, string? slotId, string? bidTrace, string? loadTrace)
    {
        // Add stands last, so a format is marked only when a bid is really asked for. The first
        // interstitial with a slot goes to the partner; the second finds the format marked and
        // loads at once.
        bool isBidding = HasPartner && !string.IsNullOrEmpty(slotId) && (format == EAdFormat.Banner || _bidFor.Add(format));
        if (!isBidding)
        {
            Load("");
            return;
        }

        if (bidTrace is not null) StartTrace(bidTrace, slotId!, "");
        var (width, height) = format == EAdFormat.Banner ? (320, 50) : (320, 480);
        partner.RequestBid(slotId!, width, height, (words, isBid) =>
        {
            if (bidTrace is not null)
            {
                if (!isBid) PerformanceTraces.PutAttribute(bidTrace, "Error", words);
                PerformanceTraces.StopTrace(bidTrace);
            }

            Load(words);
        });

        // With a bid this runs only after the partner's answer, so the load trace leaves out the
        // partner's time.
        void Load(string bid)
        {
            if (loadTrace is not null) StartTrace(loadTrace, unitId, "");
            network.Load(
                format, unitId, bid, format == EAdFormat.Banner ? new BannerPlace(EdgeOf(_bannerPosition), _bannerWidth) : null);
        }
    }
}
