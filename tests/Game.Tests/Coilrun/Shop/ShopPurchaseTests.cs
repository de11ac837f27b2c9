/*
 * Buys packs in a running game against a store that accepts, declines, stays silent, answers late
 * or says that the pack is owned. Buy sends the purchase through the ShopManager and counts the
 * success callbacks in _bought, and the tests compare that count with the wallet, the owned packs
 * and the texts on the screen. The store's behaviour is chosen by a word handed to GameRun. Tests
 * that restart the game share a data folder, and each run is disposed before the next one starts.
 */
using Coilrun.Shop;
using Coilrun.Shop.UI;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.Device;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Core.AnalyticsCommon;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Shop;

/// <summary>Whatever the store answers, the player has what he paid for, once, and the game goes on.</summary>
public sealed class ShopPurchaseTests : IDisposable
{
    private const double StorePatience = 11; // seconds, and a little more

    private readonly string _folder = Directory.CreateTempSubdirectory("shop-").FullName;
    /// <summary>
    /// Grows only when the shop reports success, so it stays at 0 through a failed purchase. A new
    /// instance of the class runs each test, so it begins at 0.
    /// </summary>
    private int _bought;

    private static ShopManager Shop => ShopManager.Instance;

    private static long Gems => UserDataManager.Wallet.Gem;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_pack_is_the_players_in_the_frame_of_the_press()
    {
        using var run = new GameRun();
        long gems = Gems;
        var pack = Buy(EProductName.gem1);
        // The first purchase of this pack pays its gems twice, the second once, which makes three
        // times in all. No frame runs between the press and the check.
        Assert.Equal((gems + (pack.Gem * 2), 1), (Gems, _bought));
        Buy(EProductName.gem1);
        Assert.Equal((gems + (pack.Gem * 3), 2), (Gems, _bought));

        Buy(EProductName.MoneyPack);
        Buy(EProductName.MonthlyVipPack);
        Assert.Equal((true, true, true), (Shop.CheckNoAds(), User.NoAds, Shop.CheckVIP()));
        Assert.All(SkinsOf(EProductName.MonthlyVipPack), static skin => Assert.True(SkinShopManager.Instance.HasSkin(skin)));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void The_terms_of_the_membership_can_be_read_where_it_is_sold()
    {
        // The game's own content, beside the settings of a build that only knows one of the two pages.
        string content = Path.Combine(_folder, "content");
        // This host is only needed to learn where the content lies. The link puts that content
        // beside a settings file of the test's own, without copying it.
        using (var host = new Host()) Directory.CreateSymbolicLink(content, host.Content.Folder);
        File.WriteAllText(Path.Combine(_folder, "settings.local.json"), """{ "TERMS_URL": "https://example.com/terms" }""");
        var machine = new PlainMachine();
        using var run = new GameRun(machine: machine, contentFolder: content);
        var pack = Shop.GetIapPackage(EProductName.MonthlyVipPack);
        new VipOfferController(pack, static () => false, static (_, _, _) => { }).ShowPurchaseView(null, null);
        run.Run(3);
        var view = run.Host.FindAll<VIPPackOfferView>().Single();
        var links = view.SceneObject.GetAllInChildren<Button>()
            .Where(static button => button.SceneObject.Name is "BTN_TermsOfUse" or "BTN_PrivacyPolicy");
        // Both buttons are part of the view, but only the one whose page is set may be active. The
        // machine notes what it is asked to open, so the click can be checked.
        Assert.Single(links, static link => link.IsActiveAndEnabled).Click();
        Assert.Equal([new Uri("https://example.com/terms")], machine.Opened);
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("declined", false)]
    public void One_press_on_the_price_of_the_offer_at_home_asks_the_store(string store, bool isBought)
    {
        using (new GameRun(dataFolder: _folder))
        {
            // The first day with the game: nothing is offered yet.
        }

        using var run = new GameRun(dataFolder: _folder, store: store);
        int closed = 0;
        // The offer is asked for twice and only one view appears, so one of the two callers is
        // answered without waiting for it.
        for (int visit = 0; visit < 2; visit++) Shop.ShowVipUnexpectedView(() => closed++);
        run.Press("BTN_TryPurchase");
        // A purchase closes the view and answers the second caller as well. After a refusal the
        // view stays, and that caller waits until the player closes it.
        Assert.Equal((isBought, isBought ? 2 : 1), (Shop.CheckVIP(), closed));
        if (!isBought) run.Press("BTN_Close");
        run.Run(1);
        Assert.Equal(2, closed);
        Assert.Empty(run.Host.FindAll<VIPPackOfferView>());
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_lasting_pack_that_is_owned_pays_nothing_again_and_closes_what_sold_it()
    {
        using var run = new GameRun();
        Buy(EProductName.MoneyPack);
        long gems = Gems;
        Buy(EProductName.MoneyPack);
        // The callback comes although nothing is paid, because whatever sold the pack waits for it
        // to close.
        Assert.Equal((gems, 2), (Gems, _bought));
    }

    [Theory]
    [InlineData("declined", 0)]
    [InlineData("never", StorePatience)]
    [InlineData("later", StorePatience)]
    public void A_purchase_that_fails_gives_nothing_and_lets_the_player_go_on(string store, double seconds)
    {
        using var run = new GameRun(store: store);
        var before = (Gems, User.PurchaseCount);
        foreach (var product in new[] { EProductName.gem1, EProductName.MoneyPack, EProductName.MonthlyVipPack })
        {
            Buy(product);
            // A refusal is shown at once. A store that is silent or late is given up only after
            // its patience has run out.
            run.Run(seconds);
            Assert.Contains(LocaleKey.PURCHASE_FAIL.Locale(), Texts(run));
            // Lets the message go before the next product; otherwise the old one could pass for
            // the new one.
            run.Run(3);
            Assert.False(Shop.IsPurchased(product));
        }

        // The blocker has to be gone too, or the player could touch nothing after a failure.
        Assert.Equal((before, 0, false), ((Gems, User.PurchaseCount), _bought, TouchBlocker.IsActive));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void What_the_store_knows_as_owned_is_the_players_again_without_its_coins_and_gems()
    {
        using var run = new GameRun(store: "owned");
        var before = (Gems, UserDataManager.Wallet.Coin);
        Buy(EProductName.gem1);
        // A pack that can be bought again isn't something to own, so the store's answer gives
        // nothing and reports no success.
        Assert.Equal(0, _bought);
        Buy(EProductName.MoneyPack);
        Buy(EProductName.MonthlyVipPack);
        Assert.Equal((2, true, true, true), (_bought, Shop.CheckNoAds(), User.NoAds, Shop.CheckVIP()));
        Assert.All(SkinsOf(EProductName.MonthlyVipPack), static skin => Assert.True(SkinShopManager.Instance.HasSkin(skin)));
        // The lasting packs bring back their skins, the membership and the game without ads, but
        // the coins and gems in them were paid at the first purchase.
        Assert.Equal(before, (Gems, UserDataManager.Wallet.Coin));
    }

    /// <summary>The game is killed while the store still thinks: nothing is saved any more from then on.</summary>
    [Fact]
    public void What_was_paid_arrives_once_after_the_next_start()
    {
        EProductName[] products = [EProductName.gem1, EProductName.MoneyPack, EProductName.MonthlyVipPack];
        long gems;
        using (var run = new GameRun(dataFolder: _folder))
        {
            UserDataManager.Stage.SetTotalAttemptCount_Cheat(1);
            gems = Gems;
        }

        // Without using, because this run has to be copied before it is disposed. One second is
        // well within the store's patience, so the purchases are still open then.
        var killed = new GameRun(dataFolder: _folder, store: "later");
        foreach (var product in products) Buy(product);
        killed.Run(1);
        // Reckoned before anything is delivered, while the bonus for a first purchase still
        // applies to each pack.
        long paid = products.Select(static product => Shop.GetIapPackage(product)!)
            .Sum(static package => package.Gem + package.CalculateBonusGem(package.Gem));
        string copy = Path.Combine(_folder, "copy");
        // Disposing may still save, so the copy has to be made first to hold what a killed game
        // leaves behind.
        killed.CopyData(copy);
        killed.Dispose();

        for (int start = 0; start < 2; start++)
        {
            using var run = new GameRun(dataFolder: copy);
            // Only the first start shows a view for each delivered product, and each has to be
            // closed. The second start finds nothing to deliver, and its gems must be the same.
            for (int seen = 0; start == 0 && seen < products.Length; seen++) run.Press("BTN_Close");
            run.Run(10);
            Assert.Equal(gems + paid, Gems);
            // The gem pack is left out, since it is used up and doesn't count as owned.
            Assert.All(products[1..], static product => Assert.True(Shop.IsPurchased(product)));
            Assert.Empty(run.Errors);
        }
    }

    [Fact]
    public void Only_a_game_without_ads_has_an_event_of_its_own_where_campaigns_are_measured()
    {
        using var run = new GameRun(dataFolder: _folder);
        Assert.True(AttributionEventSettings.Instance!.TryGetIapEventToken(EIapActionStyle.NoAds, out string token));
        Buy(EProductName.gem1);
        Buy(EProductName.MoneyPack);
        // The diary is written in the background, so that work has to end before the file is read.
        run.Host.SlowWork.Finish();
        // Two packs were bought but only one takes the ads away, so the token may stand there once
        // and no more.
        Assert.Single(Diary.Read(_folder), line => line.Name == token);
    }

    private static IEnumerable<int> SkinsOf(EProductName product) =>
        Shop.GetIapPackage(product)!.RewardInstList_NoCurrency.Where(static reward => reward.IsTargetSkin)
            .Select(static reward => reward.Identifier);

    /// <summary>
    /// Hidden texts are left out, so a message counts only while the player can see it.
    /// </summary>
    private static IEnumerable<string> Texts(GameRun run) =>
        run.Host.FindAll<Text>().Where(static text => text.IsActiveAndEnabled).Select(static text => text.Value);

    /// <summary>
    /// Returns the pack so that a test can reckon with its gems. The purchase may still be open by
    /// then, depending on the store.
    /// </summary>
    private BaseIapPackage Buy(EProductName product)
    {
        var package = Shop.GetIapPackage(product)!;
        Shop.PurchaseIap(null, package, () => _bought++);
        return package;
    }
}
