/*
 * Turns what happens in the game into calls to the attribution service. First open, stages, user
 * levels and ad counts look up their token in the settings, while TrackEvent and Purchase get it
 * from the caller; all but the ad revenue itself then goes through Track. What may go out only
 * once leaves a mark in the host's preferences, under a key of its own form for each family of
 * events. Ad impressions read the counters in User, so whoever reports a paid ad has to raise
 * those first.
 */
using Engine;
using Ostrel.Core.AnalyticsCommon;
using Ostrel.Util;
using Services.Attribution;

namespace Ostrel.Core.AnalyticsV3;

/// <summary>
/// Speaks to the attribution service, which knows each event by a token. What has none in the <see cref="AttributionEventSettings"/>
/// isn't told.
/// </summary>
public static class AttributionEventHelper
{
    private static readonly LogClassPrinter Printer = new("AnalyticsV3.", AnalyticsManager.LOG_COLOR);

    /// <summary>The service's name for who chooses between ad networks.</summary>
    public static string AdSource => AnalyticsManager.ADS_SDK_NAME;

    /// <summary>
    /// May be null. Callers compare the lookup with true or match a pattern, so missing settings
    /// read as a missing token and throw nothing.
    /// </summary>
    private static AttributionEventSettings? Settings => AttributionEventSettings.Instance;

    /// <summary>Tells the computer's id for advertisers.</summary>
    public static void GetIDFA(Action<string>? callback) => callback?.Invoke(App.Services.Attribution.AdvertisingId);

    /// <summary>Tells the computer's id for the makers of this game.</summary>
    public static void GetIDFV(Action<string>? callback) => callback?.Invoke(App.Services.Attribution.VendorId);

    /// <summary>Once for each player, at the first start that has a token for it.</summary>
    public static void AppFirstOpen()
    {
        // No mark is left when no token is found, so a later start can still send it. TrackEvent
        // sees to it that it goes out once.
        if (Settings?.TryGetFirstOpenEventToken(EFirstOpenStyle.App, out string token) == true && token.Length > 0) TrackEvent(token);
        else Printer.GetFuncPrinter(nameof(AppFirstOpen)).Stop("Not found token");
    }

    /// <summary>Each token once for each player.</summary>
    public static void TrackEvent(string token)
    {
        var printer = Printer.GetFuncPrinter(nameof(TrackEvent));
        if (string.IsNullOrEmpty(token))
        {
            printer.Stop("token is null or empty");
            return;
        }

        // The key is made from the token, so two events that share a token count as one here.
        string key = $"av3_aeh_te_{token}";
        if (Host.Current.Preferences.Has(key))
        {
            printer.Stop("Already sent event.");
            return;
        }

        Track(token);
        // Marked only after the call, so an exception in Track leaves the token free to be tried
        // again.
        Host.Current.Preferences.Set(key, 1);
    }

    public static void StageStart(int stage) => SendStageEvent(ESpecificActionStyle.Start, stage);

    /// <summary>
    /// A lost stage sends nothing and leaves no mark, so the first win after it is still told.
    /// </summary>
    public static void StageEnd(int stage, bool isSuccess)
    {
        if (isSuccess) SendStageEvent(ESpecificActionStyle.End, stage);
    }

    public static void UserLevelStart(int level) => SendUserLevelEvent(ESpecificActionStyle.Start, level);

    public static void UserLevelEnd(int level, bool isSuccess)
    {
        if (isSuccess) SendUserLevelEvent(ESpecificActionStyle.End, level);
    }

    /// <summary>To be told after the player's ads were counted.</summary>
    public static void AdRevenuePaid(AdRevenuePaidInfo info)
    {
        // Ad types without impression events stop inside TellAdImpression and come back here, so a
        // banner is told as revenue only.
        TellAdImpression(info.AdType);
        App.Services.Attribution.TrackAdRevenue(AdSource, info.Revenue, info.NetworkName, info.AdUnitId, info.Placement);
    }

    /// <summary>With a common token all revenue goes to that one, and the product's own, if it has one, only counts.</summary>
    public static void Purchase(string token, double revenue, string currencyCode)
    {
        var printer = Printer.GetFuncPrinter(nameof(Purchase));
        // With a common token, a purchase of 4.99 goes out as 4.99 under that one and as 0 under
        // the product's own, so the sum isn't told twice. Without one, the product's token carries
        // the 4.99. Nothing here remembers purchases: each call is sent.
        if (Settings is { HasIapCommonEventToken: true, IapCommonEventToken: var common })
        {
            printer.Proc($"Use common event token. {common}");
            Track(common, revenue, currencyCode);
            revenue = 0;
        }
        else
        {
            printer.Proc("Use private event token. ");
        }

        // An empty product token stops only this event; the common one is already out.
        if (token.Length > 0) Track(token, revenue, currencyCode);
        else printer.Stop("token is null or empty");
    }

    /// <summary>
    /// Starting stage 5 gives the key av3_aeh_Start_5 and starting user level 5 gives
    /// av3_aeh_ul_Start_5, so neither blocks the other. The enum's names are part of the keys:
    /// renaming one would let events go out again that were already sent.
    /// </summary>
    private static void SendStageEvent(ESpecificActionStyle action, int stage) =>
        SendOnce($"av3_aeh_{action}_{stage}", ESpecificValueStyle.Level, action, stage);

    private static void SendUserLevelEvent(ESpecificActionStyle action, int level) =>
        SendOnce($"av3_aeh_ul_{action}_{level}", ESpecificValueStyle.User_Level, action, level);

    /// <summary>
    /// The mark is written only once a usable token is found, so an event without one stays open
    /// and can go out when it is reported again under settings that have it.
    /// </summary>
    private static void SendOnce(string key, ESpecificValueStyle value, ESpecificActionStyle action, int number)
    {
        var printer = Printer.GetFuncPrinter(nameof(SendOnce));
        if (Host.Current.Preferences.Has(key))
        {
            printer.Stop("Already sent event.");
        }
        else if (Settings?.TryGetSpecificEventToken(value, action, number, out string token) != true)
        {
            printer.Stop("Not found token.");
        }
        else if (token.Length == 0)
        {
            printer.Stop("Token is null or empty");
        }
        else
        {
            Host.Current.Preferences.Set(key, 1);
            Track(token);
        }
    }

    private static void TellAdImpression(EAdType adType)
    {
        if (adType == EAdType.RewardedVideo)
        {
            TrySendAdImpressionWithToken(ESpecificValueStyle.AdImpression_RewardedVideo, User.RvImpressionCount);
        }
        else if (adType == EAdType.Interstitial)
        {
            TrySendAdImpressionWithToken(ESpecificValueStyle.AdImpression_Interstitial, User.IsImpressionCount);
        }
        else
        {
            Printer.GetFuncPrinter(nameof(AdRevenuePaid)).Stop($"Unsupported ad type. adType: {adType}");
            return;
        }

        // Rewarded videos and interstitials can send two events, one by their own count and one by
        // the count of all ads.
        TrySendAdImpressionWithToken(ESpecificValueStyle.AdImpression_All, User.AdImpressionCount);
    }

    // The count itself comes only once.
    private static void TrySendAdImpressionWithToken(ESpecificValueStyle style, int count)
    {
        var printer = Printer.GetFuncPrinter(nameof(TrySendAdImpressionWithToken));
        // The settings decide which counts matter: if only the tenth video has a token, 9 and 11
        // end here and 10 is sent.
        if (Settings?.TryGetSpecificEventToken(style, ESpecificActionStyle.Allways, count, out string token) != true || token.Length == 0)
        {
            printer.Stop("Not found token");
            return;
        }

        printer.Proc($"token: {token}");
        Track(token);
    }

    /// <summary>
    /// Revenue stays null for plain events, which is not the same as the 0 that Purchase may pass.
    /// </summary>
    private static void Track(string token, double? revenue = null, string currencyCode = "")
    {
        var parameters = new Dictionary<string, string>();
        // The pattern fails on null and on empty, so fbid is left out rather than sent blank.
        if (User.ANALYTICS_UID is { Length: > 0 } id) parameters["fbid"] = id;
        App.Services.Attribution.Track(new AttributionEvent(token) { Parameters = parameters, Revenue = revenue, Currency = currencyCode });
    }
}
