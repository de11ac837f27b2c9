namespace Ostrel.Core.AnalyticsV3;

/// <summary>Reports which ads are asked for, shown and paid.</summary>
public interface IAdEventSender
{
    /// <summary>The player came to where one may be shown.</summary>
    void ReachedDisplayPlacement(EAdType adType, string placement);

    void CallAd(EAdType adType, string placement);

    void RevenuePaid(AdRevenuePaidInfo info);
}
