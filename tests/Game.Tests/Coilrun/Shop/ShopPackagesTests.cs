/*
 * Checks where a pack is shown, how many coins it gives and what a broken-off purchase still owes.
 * The first two build a table of a single pack from JSON through Read and ask the resulting
 * ShopPackages. The third asks a new ShopLedger at each step, as after a restart, while only the
 * wallet changes in between.
 */
using Coilrun.Shop;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Shop;

public sealed class ShopPackagesTests : IDisposable
{
    /// <summary>
    /// These are names of settings, not values. The rows parsed in the test give them their values,
    /// so the keys must match there.
    /// </summary>
    private const string OnSale = "\"enable_key\":\"ON\",\"start_time_key\":\"START\",\"end_time_key\":\"END\"";

    private readonly Host _host = TestHost.Start();

    /// <summary>
    /// Field initializers run before the constructor, so the host is already there when the user
    /// data are set up.
    /// </summary>
    public ShopPackagesTests() => UserDataManager.Init();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The name alone doesn't decide: gem3 stands among the gems as a consumable but among the
    /// skins as a lasting pack. A hidden pack leaves the event page and keeps its place under
    /// NoAds, and gold1 stands nowhere, unlike gold1a.
    /// </summary>
    [Theory]
    [InlineData("allinone_xmas24", "Nonconsumable", "[{\"no_ads\":true}]", OnSale, "Event EventNoAds")]
    [InlineData("allinone_xmas24", "Nonconsumable", "[{\"no_ads\":true}]", OnSale + ",\"is_hidden\":1", "NoAds")]
    [InlineData("skinpack_xmas24", "Nonconsumable", "[]", OnSale, "Event")]
    [InlineData("hunterpack", "Nonconsumable", "[]", "", "Skin")]
    [InlineData("MonthlyVipPack", "Subscription", "[]", "", "VIP")]
    [InlineData("gold1", "Consumable", "[]", "", "")]
    [InlineData("gold1a", "Consumable", "[]", "", "Coin")]
    [InlineData("gem3", "Consumable", "[]", "", "Gem")]
    [InlineData("gem3", "Nonconsumable", "[]", "", "Skin")]
    public void Each_pack_stands_where_players_look_for_it(string name, string category, string rewards, string more, string places)
    {
        DataBase.Parse<RemoteConfig>("""[{"key":""},{"key":"ON","value":"1"},{"key":"START","value":"2026/12/01/00/00"},{"key":"END","value":"2027/01/01/00/00"}]""");
        var packages = Read(name, category, rewards, more);
        // The places come in the order of the enum's values, and the expected text has to name
        // them in that order.
        var found = Enum.GetValues<EShopCategory>().Where(place => place < EShopCategory.LevelupItem && packages.GetIapPackages(place).Count > 0);
        Assert.Equal(places, string.Join(' ', found));
    }

    // The player of this test has no upgrades yet: a pack of 100 % is worth 1500 coins.
    [Theory]
    [InlineData(0, 9000, 500, 0)]
    [InlineData(150, 9000, 0, 2250)]
    [InlineData(150, 2000, 0, 2000)]
    [InlineData(150, 2000, 3000, 3000)]
    [InlineData(667, 90000, 0, 10000)] // 10005
    [InlineData(8231, 900000, 0, 123400)] // 123465
    public void Coins_follow_the_players_progress_between_their_limits(int rate, int most, int least, long coins)
    {
        // A rate of 150 gives 2250 coins, which the upper limit cuts to 2000. If the lower limit
        // is above the upper one, the lower wins, as 3000 does over 2000. Large amounts lose their
        // last digits downwards: 123465 becomes 123400 and not 123500.
        string rewards = $$"""[{"coin":{"multiple_rate":{{rate}}, "max":{{most}}, "min":{{least}} } }]""";
        Assert.Equal(coins, Read("gold2", "Consumable", rewards, "").GetIapPackage(EProductName.gold2)!.CalculateCoin());
    }

    /// <summary>Coins, gems and the store's note are three files. However the game ends, each is paid once.</summary>
    [Fact]
    public void A_purchase_that_was_cut_short_goes_on_where_it_stopped()
    {
        Assert.Equal((false, false), new ShopLedger().Begin("A"));
        // Beginning again before anything was paid must still report both as open.
        Assert.Equal((false, false), new ShopLedger().Begin("A"));
        UserDataManager.Wallet.UpdateCoin(5, default);
        // The first flag says that the coins have arrived, the second the gems. Nobody told the
        // ledger; it has to see it from the wallet. Another purchase begins with both open.
        Assert.Equal((true, false), new ShopLedger().Begin("A"));
        UserDataManager.Wallet.UpdateGem(5, default);
        Assert.Equal((true, true), new ShopLedger().Begin("A"));
        Assert.Equal((false, false), new ShopLedger().Begin("B"));
    }

    private static ShopPackages Read(string name, string category, string rewards, string more)
    {
        // Without further fields a comma here would break the JSON.
        string comma = more.Length > 0 ? "," : "";
        DataBase.Parse<ShopIapData>(
            $$"""[{"id":""}, {"id":1, "iap_product_name":"{{name}}", "iap_product_category":"{{category}}", "rewards":{{rewards}}{{comma}}{{more}} }]""");
        return new ShopPackages(DataBase.GetValuesToList<ShopIapData>(DataBase.TYPE_BY.ID), []);
    }
}
