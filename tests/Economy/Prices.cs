using Coilrun.Shop;
using Coilrun.SkinShop;
using Ostrel.Statics;

namespace Economy;

/// <summary>What things cost a player now, in coins.</summary>
internal static class Prices
{
    /// <summary>The shop sells the smallest packs of both for the same money.</summary>
    public static double CoinsPerGem =>
        (double)ShopManager.Instance.GetIapPackage(EProductName.gold1)!.CalculateCoin() / ShopManager.Instance.GetIapPackage(EProductName.gem1)!.CalculateGem();

    public static double BoostInGems(EBoostType type) => DataBase.GetValues<ShopIgpData>(DataBase.TYPE_BY.ID)
        .First(row => row.igp_product_name == $"{type}_x1").price_gem;

    /// <summary>
    /// Nobody chooses what he is given, so it is worth what it saves him: the cheapest one of its grade that he can buy.
    /// </summary>
    /// <param name="skin">Its id.</param>
    /// <param name="owned">What he had before.</param>
    public static double Skin(int skin, IReadOnlySet<int> owned)
    {
        var rows = SkinShopManager.Instance.SkinShopDataList;
        int grade = rows.First(row => row.skin_id == skin).category;
        return rows.Where(row => row.category == grade && !owned.Contains(row.skin_id))
            .Select(static row => row.CurrencyType switch
            {
                ECurrencyType.Coin => row.price_value,
                ECurrencyType.Gem => row.price_value * CoinsPerGem,
                _ => double.MaxValue,
            })
            .Where(static price => price < double.MaxValue)
            .DefaultIfEmpty().Min();
    }
}
