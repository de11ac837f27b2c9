/*
 * Tells ads apart, which decides their counters and event names.
 */
namespace Ostrel.Core.AnalyticsV3;

public enum EAdType
{
    Banner = 0,
    Interstitial = 1,
    RewardedVideo = 2,
    AppOpen = 3,
    Native = 4,
}
