/*
 * Counts paid ads as design events, with kind, ad unit and network in the name, as in
 * AdsInvImp:banner:unit:network. The revenue itself isn't sent.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class AdEventAdapter_GameStats : AdEventAdapter
{
    public override void RevenuePaid(AdRevenuePaidInfo info)
    {
        string? kind = info.AdType switch
        {
            EAdType.Banner => "banner",
            EAdType.Interstitial => "interstitial",
            EAdType.RewardedVideo => "reward_video",
            _ => null,
        };
        if (kind is null) Stop($"Unsupported ad type. adType: {info.AdType}");
        else App.Services.GameStats.SendDesign($"AdsInvImp:{kind}:{info.AdUnitId}:{info.NetworkName}");
    }
}
