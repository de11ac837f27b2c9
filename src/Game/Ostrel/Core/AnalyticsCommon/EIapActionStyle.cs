/*
 * Tells kinds of purchase apart, so that an IapEventInfo can name its own.
 */
namespace Ostrel.Core.AnalyticsCommon;

public enum EIapActionStyle
{
    Unknown = 0,
    NoAds = 1,
}
