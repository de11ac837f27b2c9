using System.Text.Json.Serialization;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.Shop;

/// <summary>What the player has bought for good, and how far the purchase is that is being granted.</summary>
internal sealed class ShopLedger
{
    private static readonly SaveFile<Entries> Saved = new("shop_purchases");

    private readonly Entries _entries = Saved.Load();

    public bool IsOwned(EProductName product) => _entries.Owned.Contains(product.ToString());

    public void Own(EProductName product)
    {
        if (IsOwned(product)) return;
        _entries.Owned.Add(product.ToString());
        Saved.Save(_entries);
    }

    // By name: a product that this version doesn't know stays bought.
    private sealed class Entries
    {
        [JsonPropertyName("owned")]
        public List<string> Owned { get; set; } = [];
    }
}
