namespace Ostrel.Core.AnalyticsV3;

/// <summary>Only writes into the log what a service would hear.</summary>
public sealed class AdEventAdapter_Dummy : AdEventAdapter
{
    public override void ReachedDisplayPlacement(EAdType adType, string placement) =>
        Note($"adType: {adType},  placement: {placement}");

    public override void CallAd(EAdType adType, string placement) => Note($"adType: {adType},  placement: {placement}");

    public override void RevenuePaid(AdRevenuePaidInfo info) => Note($"{info}");
}
