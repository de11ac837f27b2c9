using Engine;
using Ostrel.BuildTools;

namespace Ostrel.Ads;

/// <summary>
/// The game's places at the partner who bids for them, read from a template of the same name. Without one nobody bids.
/// </summary>
public sealed class PreBidSetting : Component
{
    public static PreBidSetting? Instance => Host.Current.Content.Get<PreBidSetting>(SettingAssetHelper.GetDefaultResourcePath<PreBidSetting>());

    public string AppId { get; init; } = "";

    public string BannerSlotId { get; init; } = "";

    public string InterstitialSlotId { get; init; } = "";

    public string RewardedVideoSlotId { get; init; } = "";
}
