using Coilrun.BoostItem;
using Coilrun.SkinShop;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Ostrel.Statics;

namespace Economy;

/// <summary>All that a player owns at a moment. Two of them tell what he was given between, whatever it was.</summary>
internal sealed record Purse(long Coins, long Gems, int[] Upgrades, int[] Boosts, HashSet<int> Skins)
{
    private static readonly EUpgradeType[] UpgradeTypes = [EUpgradeType.Level, EUpgradeType.Speed, EUpgradeType.Item];
    private static readonly EBoostType[] BoostTypes = [EBoostType.Level, EBoostType.Speed, EBoostType.Magnet];

    public static Purse Now => new(
        UserDataManager.Wallet.Coin,
        UserDataManager.Wallet.Gem,
        Array.ConvertAll(UpgradeTypes, UpgradeManager.Instance.GetUpgradeValue),
        Array.ConvertAll(BoostTypes, BoostItemManager.Instance.GetItemCount),
        [.. SkinShopManager.Instance.HasSkins]);

    /// <summary>What was added since, in coins, by what the player would have had to pay for it.</summary>
    public double WorthSince(Purse before) => Coins - before.Coins
        + ((Gems - before.Gems + BoostTypes.Select((type, i) => (Boosts[i] - before.Boosts[i]) * Prices.BoostInGems(type)).Sum()) * Prices.CoinsPerGem)
        + UpgradeTypes.Select((type, i) => (Upgrades[i] - before.Upgrades[i]) * UpgradeManager.Instance.GetPrice(type)).Sum()
        + Skins.Except(before.Skins).Sum(Prices.Skin);
}
