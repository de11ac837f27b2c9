using System.Text.Json.Serialization;
using Coilrun.UserData;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.Shop;

/// <summary>What the player has bought for good, and which purchase was granted last.</summary>
internal sealed class ShopLedger
{
    private static readonly SaveFile<Entries> Saved = new("shop_purchases");

    private readonly Entries _entries = Saved.Load();
    private readonly string _last;
    private readonly bool _hasLastCoins;
    private readonly bool _hasLastGems;

    public ShopLedger()
    {
        // What the player has tells of it only until he earns more.
        (_last, _hasLastCoins, _hasLastGems) = (_entries.Last, Coins > _entries.CoinsBefore, Gems > _entries.GemsBefore);
    }

    private static long Coins => UserDataManager.Wallet.Total_Coin_Get;

    private static long Gems => UserDataManager.Wallet.Total_Gem_Get;

    public bool IsOwned(EProductName product) => _entries.Owned.Contains(product.ToString());

    public void Own(EProductName product)
    {
        if (IsOwned(product)) return;
        _entries.Owned.Add(product.ToString());
        Saved.Save(_entries);
    }

    /// <summary>
    /// Call it before a purchase is granted. A store outside the game can't note that in the moment in which coins and gems are saved:
    /// should the game have ended in between, this tells what the player got.
    /// </summary>
    public (bool HasCoins, bool HasGems) Begin(string purchaseId)
    {
        if (purchaseId == _last) return (_hasLastCoins, _hasLastGems);
        (_entries.Last, _entries.CoinsBefore, _entries.GemsBefore) = (purchaseId, Coins, Gems);
        Saved.Save(_entries);
        return (false, false);
    }

    private sealed class Entries
    {
        /// <summary>By name: a product that this version doesn't know stays bought.</summary>
        [JsonPropertyName("owned")]
        public List<string> Owned { get; set; } = [];

        [JsonPropertyName("last")]
        public string Last { get; set; } = "";

        [JsonPropertyName("coins_before")]
        public long CoinsBefore { get; set; }

        [JsonPropertyName("gems_before")]
        public long GemsBefore { get; set; }
    }
}
