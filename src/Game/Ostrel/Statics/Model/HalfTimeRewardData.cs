using Engine;
using Engine.Overlay;

namespace Ostrel.Statics;

/// <summary>A card of the break at half-time.</summary>
public sealed class HalfTimeRewardData : Data
{
    public int order;
    public int reward_type;
    public int reward_value;
    public int weight;

    public EHalfTimeRewardType RewardType => (EHalfTimeRewardType)reward_type;

    private string? IconPath => RewardType switch
    {
        EHalfTimeRewardType.Coin_Fixed or EHalfTimeRewardType.Coin_UpgradeBased or EHalfTimeRewardType.Coin_StageBased =>
            "Icon/Progress/ICN_Gold",
        EHalfTimeRewardType.Gem => "Icon/Progress/ICN_Gem",
        EHalfTimeRewardType.MagnetItem => "Icon/Reward/ICN_ItemUpgrade",
        EHalfTimeRewardType.SpeedItem => "Icon/Reward/ICN_SpeedUpgrade",
        EHalfTimeRewardType.ShieldItem => "Icon/Reward/ICN_Shield",
        EHalfTimeRewardType.FakeRandomSkin => "Icon/Progress/ICN_Skin_Slot",
        EHalfTimeRewardType.FakeLevelUpgrade => "Icon/Reward/ICN_Upgrade_Level",
        EHalfTimeRewardType.FakeSpeedUpgrade => "Icon/Reward/ICN_Upgrade_Speed",
        EHalfTimeRewardType.FakeItemUpgrade => "Icon/Reward/ICN_Upgrade_Item",
        _ => null,
    };

    /// <summary>None for an unknown reward.</summary>
    public Picture? GetRewardIcon() => IconPath is { } path ? Host.Current.Content.Get<Picture>(path) : null;

    /// <summary>
    /// The amount. For coins that grow with the player, the row holds a percentage of what <paramref name="baseCoins"/> answers.
    /// </summary>
    public long GetRewardValue(Func<ECoinRewardType, long> baseCoins) => RewardType switch
    {
        EHalfTimeRewardType.Coin_UpgradeBased => ShareOf(baseCoins(ECoinRewardType.UpgradeBased)),
        EHalfTimeRewardType.Coin_StageBased => ShareOf(baseCoins(ECoinRewardType.StageBased)),
        _ => reward_value,
    };

    /// <summary>What the card says, with coins as <paramref name="shortText"/> writes them.</summary>
    public string GetRewardValueText(Func<ECoinRewardType, long> baseCoins, Func<long, string> shortText) => RewardType switch
    {
        EHalfTimeRewardType.Coin_Fixed or EHalfTimeRewardType.Coin_UpgradeBased or EHalfTimeRewardType.Coin_StageBased =>
            "x" + shortText(GetRewardValue(baseCoins)),
        EHalfTimeRewardType.Gem => $"x{reward_value}",
        _ => "x1",
    };

    private long ShareOf(long coins) => (long)Math.Floor(reward_value * 0.01 * coins);
}
