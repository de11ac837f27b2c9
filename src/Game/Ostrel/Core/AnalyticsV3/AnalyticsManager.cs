using Ostrel.Util;

namespace Ostrel.Core.AnalyticsV3;

/// <summary>The one entry to all reports.</summary>
public sealed class AnalyticsManager : SingletonBase<AnalyticsManager>
{
    private readonly AdEventSender _adEvent = new();

    public static AdEventSender AdEvent => Instance._adEvent;
}
