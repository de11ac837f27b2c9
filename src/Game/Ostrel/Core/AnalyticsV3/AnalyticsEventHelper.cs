/*
 * Turns game happenings into named events with parameters and passes them to
 * App.Services.Analytics. Public methods build an event, and the private Send stamps it with
 * version parameters and puts it into a queue; Co_Send takes one out per interval, and Flush
 * empties the same queue at once. User properties don't queue: SetUserProperties hands them over
 * directly, so they can overtake events that still wait. Queue, coroutine and the once-only flag
 * live in a State that the current Host holds.
 */
using System.Collections;
using System.Globalization;
using Engine;
using Ostrel.Analytics.DeviceInfo;
using Ostrel.Analytics.Session;
using Ostrel.BuildTools;
using Ostrel.Util;

namespace Ostrel.Core.AnalyticsV3;

/// <summary>
/// Speaks to the analytics service: keeps what it knows of the player up to date, and hands it one event after the other, with a
/// little pause between them.
/// </summary>
public static class AnalyticsEventHelper
{
    private const int API_VERSION = 241210;
    private const string AdImpression = "ad_impression";
    private const string Dollars = "USD";
    private const double UsualPrice = 2.99; // in US dollars
    private const float SendInterval = 0.2f; // seconds of play

    private static readonly LogClassPrinter Printer = new("AnalyticsV3", AnalyticsManager.LOG_COLOR);

    // In the order in which the service learns them.
    private static readonly (string Name, Func<string?> Value)[] CommonUserProperties =
    [
        ("install_date", static () => DeviceInstallationInfo.InstallationDate.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)),
        ("transactions", static () => Text(User.PurchaseCount)),
        ("total_iap_rev", static () => Text(User.TotalIapRev)),
        ("total_ads_rev", static () => Text(User.TotalIaaRev)),
        ("rv_counts", static () => Text(User.RvImpressionCount)),
        ("is_counts", static () => Text(User.IsImpressionCount)),
        ("cohort", static () => Text(DeviceInstallationInfo.GetDaysSinceInstallation())),
        ("cohort_day", static () => Text(DeviceInstallationInfo.GetActiveDaysCount())),
        ("total_play_time", static () => Text(Math.Floor(SessionTimeTracker.GetUserTotalPlayTimeSeconds()))),
        ("traffic_source", static () => DeviceInstallationInfo.UserAcquisitionChannel),
        ("campaign_name", static () => DeviceInstallationInfo.UserAcquisitionCampaign),
        ("ab_status", static () => AnalyticsManager.Instance.IsOnABTest ? "on" : "off"),
        ("ab_config", static () => AnalyticsManager.Instance.ABTestConfig),
        ("lv_current", static () => Text(User.Level)),
        ("stage_current", static () => Text(User.CurStage)),
        ("stage_max", static () => Text(User.Stage)),
        ("avg_ecpm", static () => Text(User.TotalAdRvRev)),
        ("last_ecpm", static () => Text(User.LastRvRev)),
        ("attribution_id", static () => DeviceInfoManager.AttributionId),
    ];

    private static State Current => Host.Current.Get<State>();

    /// <summary>Tells the service who plays, once in a run.</summary>
    public static void InitUserProperties()
    {
        if (Current.IsInitedUserProperties) return;
        // Set before the work, so a failure in SetUserProperties isn't followed by another try
        // through this method.
        Current.IsInitedUserProperties = true;
        SetUserProperties();
    }

    /// <summary>
    /// Asks each getter again on every call, so the values are those of this moment. The common
    /// properties go first and the registered ones after them; a registered name that is also in
    /// the common list is therefore set twice, with the registered value last.
    /// </summary>
    public static void SetUserProperties()
    {
        var printer = Printer.GetFuncPrinter(nameof(SetUserProperties));
        if (BuildSetting.IS_DEV) printer.Log("User Properties begin.");
        foreach (var (name, value) in CommonUserProperties) SetUserProperty(name, value());
        foreach (var (name, value) in AnalyticsManager.Instance.UserPropertyFuncs) SetUserProperty(name, value());
        if (BuildSetting.IS_DEV) printer.Log("User Properties end.");

        void SetUserProperty(string name, string? value)
        {
            // A value that isn't known yet, such as the campaign before attribution has answered,
            // is left out rather than sent as empty text.
            if (string.IsNullOrEmpty(value)) return;
            App.Services.Analytics.SetUserProperty(name, value);
            if (BuildSetting.IS_DEV) printer.Log($"  - {name} : {value}");
        }
    }

    /// <param name="adType">Only what opens the app or gives a reward is told.</param>
    /// <param name="placement">Where it may be seen.</param>
    /// <param name="action">"call" or "show".</param>
    public static void SendAdEvent(EAdType adType, string placement, string action)
    {
        // One key for each ad type, whatever the action. If a rewarded video is reported with
        // "call" and then with "show", the first event has is_first 1 and the second 0. The flag
        // is in the preferences, so it outlasts the run.
        string key = $"av3_am_feh_{adType}_if";
        bool isFirst = !Host.Current.Preferences.Has(key);
        var printer = Printer.GetFuncPrinter(nameof(SendAdEvent));
        printer.Begin($"adType: {adType},  placement: {placement}, isFirst: {isFirst}");
        SetUserProperties();
        string? name = adType switch
        {
            EAdType.AppOpen => "ad_openad",
            EAdType.RewardedVideo => "ad_rewarded",
            _ => null,
        };
        // Interstitials and banners end here: no event is queued and no key is written, though the
        // user properties have been refreshed already.
        if (name is null)
        {
            printer.Stop($"Unsupported ad type. adType: {adType}");
            return;
        }

        Send(name, texts: [("action", action), ("placement", placement)], integers: [("is_first", isFirst ? 1 : 0)]);
        Host.Current.Preferences.Set(key, 1);
    }

    /// <summary>
    /// One paid ad becomes two events, "ad_impression" and then "iaa", both with the same revenue.
    /// Before the service is ready the ad is dropped, not kept for later.
    /// </summary>
    public static void AdRevenuePaid(AdRevenuePaidInfo info)
    {
        var printer = Printer.GetFuncPrinter(nameof(AdRevenuePaid));
        if (!App.IsInitedAnalyticsService)
        {
            printer.Stop("The analytics service isn't ready");
            return;
        }

        SetUserProperties();
        Send(
            AdImpression,
            texts:
            [
                ("ad_platform", AnalyticsManager.ADS_SDK_NAME),
                ("ad_source", info.NetworkName),
                ("ad_unit_name", info.AdUnitId),
                ("ad_format", $"{info.AdType}"),
                ("ad_placement", info.Placement),
                ("ad_network_placement", info.NetworkPlacement),
                ("currency", Dollars),
            ],
            numbers: [("revenue", info.Revenue), ("value", info.Revenue)]);
        SendIAA(info);
        printer.End($"eventName: {AdImpression}");
    }

    /// <summary>
    /// Neither of the two stage events refreshes the user properties. Whoever needs the new stage
    /// in them calls SetUserProperties first.
    /// </summary>
    public static void StartStage(int stage) => Send("level_start", integers: [("stage", stage)]);

    public static void EndStage(int stage, bool isSuccess, int score) =>
        Send("level_end", integers: [("stage", stage), ("is_success", isSuccess ? 1 : 0), ("score", score)]);

    public static void MeaningfulEvent(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList)
    {
        if (string.IsNullOrEmpty(eventName))
        {
            Printer.GetFuncPrinter(nameof(MeaningfulEvent)).Stop("EventName is null or empty");
            return;
        }

        SetUserProperties();
        Send(eventName, new AnalyticsParamSet(stringParamList, longParamList, doubleParamList));
    }

    /// <summary>
    /// Sends the price as the text it came in, so nothing is parsed and no usual price steps in.
    /// Unlike Purchase, it doesn't ask for a valid build version.
    /// </summary>
    public static void VerbosePurchase(PaymentPurchaseInfo info)
    {
        SetUserProperties();
        Send("verbose_purchase", texts:
        [
            ("currency", Dollars),
            ("amount", info.DollerPrice),
            ("product_category", info.ProductCategory),
            ("product_name", info.ProductName),
            ("product_id", info.ProductId),
        ]);
    }

    public static void Purchase(PaymentPurchaseInfo info)
    {
        if (!DeviceInfoManager.IsVaildBuildVersion())
        {
            Printer.GetFuncPrinter(nameof(Purchase)).Stop("Invalid build version");
            return;
        }

        // The count is read from User while the event is built, so it includes this purchase only
        // if the caller has added it before.
        SetUserProperties();
        Send(
            "iap",
            texts: [("category", "inapp"), ("pid", info.ProductId), ("currency", Dollars)],
            integers: [("count", User.PurchaseCount)],
            numbers: [("price", PriceOf(info))]);
    }

    /// <summary>Sends what still waits, for when there is no later.</summary>
    public static void Flush()
    {
        while (Current.Waiting.TryDequeue(out var next)) App.Services.Analytics.Send(next.Name, next.Values);
    }

    /// <summary>
    /// The invariant culture keeps 2.5 from becoming "2,5" on a device with another language.
    /// </summary>
    private static string Text(IFormattable value) => value.ToString(null, CultureInfo.InvariantCulture);

    private static void SendIAA(AdRevenuePaidInfo info) => Send(
        "iaa",
        texts:
        [
            ("ad_platform", AnalyticsManager.ADS_SDK_NAME),
            ("ad_format", $"{info.AdType}"),
            ("placement", info.Placement),
            ("ad_unit_id", info.AdUnitId),
            ("network", info.NetworkName),
            ("ad_placement", info.Placement),
            ("waterfall", info.Waterfall),
            ("idfa", DeviceInfoManager.GoogleAdId),
            ("idfv", ""),
        ],
        numbers: [("revenue", info.Revenue)]);

    /// <summary>
    /// Takes plain numbers with a point: "4.99" gives 4.99, while "$4.99" or "4,99" can't be
    /// parsed. Then the error is logged and the purchase is still reported, with 2.99 as its price.
    /// </summary>
    private static double PriceOf(PaymentPurchaseInfo info)
    {
        if (double.TryParse(info.DollerPrice, NumberStyles.Float, CultureInfo.InvariantCulture, out double price)) return price;
        Printer.Error(
            nameof(Purchase), $"Failed to parse doller price. productID: {info.ProductId},  dollerPrice: {info.DollerPrice}");
        return UsualPrice;
    }

    /// <summary>
    /// A kind of parameter that the caller leaves out is an empty span, and its loop does nothing.
    /// The spans can't outlive the call, so their entries move into a set that can be queued.
    /// </summary>
    private static void Send(
        string eventName,
        ReadOnlySpan<(string Key, string Value)> texts = default,
        ReadOnlySpan<(string Key, long Value)> integers = default,
        ReadOnlySpan<(string Key, double Value)> numbers = default)
    {
        var set = new AnalyticsParamSet();
        foreach (var (key, value) in texts) set.StringParamList.Add(key, value);
        foreach (var (key, value) in integers) set.LongParamList.Add(key, value);
        foreach (var (key, value) in numbers) set.DoubleParamList.Add(key, value);
        Send(eventName, set);
    }

    private static void Send(string eventName, AnalyticsParamSet set)
    {
        // Must come before printing and queueing, so that both the log and the event have the
        // version parameters.
        set.StringParamList.Add("analytics_ver", "v3");
        set.StringParamList.Add("api_v", Text(API_VERSION));
        if (BuildSetting.IS_DEV) Print(eventName, set);
        Current.Waiting.Enqueue((eventName, set.ToObjects()));
        // Only the first event starts the coroutine; later ones just join the queue that it
        // already watches.
        Current.Sending ??= App.Coroutine(Co_Send(Current.Waiting));
    }

    private static void Print(string eventName, AnalyticsParamSet set)
    {
        var printer = Printer.GetFuncPrinter(eventName);
        set.StringParamList.Print(printer, "  - {0} : \"{1}\"");
        set.LongParamList.Print(printer, "  - {0} : {1}");
        set.DoubleParamList.Print(printer, "  - {0} : {1}");
    }

    /// <summary>
    /// Never ends, and looks again after each pause even when nothing waits. Three events queued
    /// together leave one by one, about 0.2 seconds apart. The service is looked up at each
    /// sending, not at the start.
    /// </summary>
    private static IEnumerator Co_Send(Queue<(string Name, OrderedDictionary<string, object> Values)> waiting)
    {
        var pause = Wait.Seconds(SendInterval);
        while (true)
        {
            if (waiting.TryDequeue(out var next)) App.Services.Analytics.Send(next.Name, next.Values);
            yield return pause;
        }
    }

    /// <summary>
    /// Send, Co_Send and Flush work together only as long as the Host returns the same State: one
    /// fills the queue that the others empty.
    /// </summary>
    private sealed class State
    {
        public Queue<(string Name, OrderedDictionary<string, object> Values)> Waiting { get; } = [];

        public Routine? Sending { get; set; }

        public bool IsInitedUserProperties { get; set; }
    }
}
