/*
 * Compares the game's own table of packs with the prices of the local store: each pack needs a
 * price, and a dearer pack of coins or gems must not give less for the money.
 */
using Coilrun.Shop;
using Coilrun.UserData;
using Ostrel.Statics;
using Services.Store;

namespace Game.Tests.Coilrun.Shop;

public sealed class PriceTests
{
    [Fact]
    public void Each_pack_has_a_price_and_the_larger_ones_are_the_better_bargain()
    {
        using var host = TestHost.Start().WithTables();
        UserDataManager.Init();
        var packages = new ShopPackages(DataBase.GetValuesToList<ShopIapData>(DataBase.TYPE_BY.ID), []);
        var store = new LocalStore();
        Assert.All(
            Enum.GetValues<EShopCategory>().SelectMany(packages.GetIapPackages),
            package => Assert.StartsWith("$ ", store.FindPrice(package.NameEnum.ToString())));
        foreach (var category in new[] { EShopCategory.Coin, EShopCategory.Gem })
        {
            var ladder = packages.GetIapPackages(category).Where(static package => Content(package) > 0).OrderBy(PriceOf).ToList();
            // The packs are already sorted by price. Sorting them by content per price must leave
            // them as they are; equal bargains pass, since OrderBy keeps their order.
            Assert.Equal(ladder.OrderBy(package => Content(package) / PriceOf(package)), ladder);
        }

        decimal PriceOf(BaseIapPackage package) => decimal.Parse(store.FindPrice(package.NameEnum.ToString())![2..]);
    }

    /// <summary>
    /// Gems and coin rates have different units, but the sum is only compared within one category.
    /// </summary>
    private static decimal Content(BaseIapPackage package) => package.Gem + package.CoinMultipleRate;
}
