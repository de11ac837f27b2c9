/*
 * Turns a row of the coin and gem shop into typed values. It adds no rewards of its own, so an
 * element that the base class doesn't know is ignored.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>A product that costs coins or gems.</summary>
public sealed class ShopIgpData : ShopProductData
{
    public string igp_product_name = "";
    public int display_order;
    public int is_hidden;
    public int price_coin;
    public int price_gem;

    public EProductNameForIgp ProductEnum { get; private set; }

    protected override string ProductName => ProductEnum.ToString();

    public override void ParseJson()
    {
        // Has to precede ReadRewards, which names the product in its errors.
        ProductEnum = Named<EProductNameForIgp>(igp_product_name);
        ReadRewards();
        // SkinIds is null for a product without skins, and is logged as 0.
        Host.Current.Log.Warning(
            $"[ShopData.ParseJson] Result - {ProductEnum} | IsNoAds:{IsNoAds} | IsVip:{IsVip} | Gem:{Gem}"
            + $" | CoinMultipleRate:{CoinMultipleRate} | CoinMax:{CoinMax} | SkinIds:{SkinIds?.Length ?? 0}");
    }
}
