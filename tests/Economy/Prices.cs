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

    /// <summary>What a skin saves whoever was given it: he would have bought another one next.</summary>
    public static double Skin(int skin)
    {
        var currency = SkinShopManager.Instance.FindRow(skin)?.CurrencyType == ECurrencyType.Gem ? ECurrencyType.Gem : ECurrencyType.Coin;
        double price = SkinCustomer.FindCheapest(currency)?.price_value ?? 0;
        return currency == ECurrencyType.Gem ? price * CoinsPerGem : price;
    }
}
