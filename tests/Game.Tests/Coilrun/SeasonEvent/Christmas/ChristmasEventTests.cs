/*
 * Plays the yearly winter event at chosen dates: when its button, market, skins, pass and snow
 * come and go, how baubles are booked, and what is left after the game was killed. The tests open
 * their runs with Start, which prepares the remote values for a date and brings the player home.
 * Runs on the same folder are restarts of one game, so each must be disposed before the next. Buy
 * and Sold find a panel by its row's index in ChristmasShopData.DataList, so panels and rows must
 * keep the same order.
 */
using System.Globalization;
using Coilrun.CurrencyHUD;
using Coilrun.Field;
using Coilrun.Lobby;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.Shop.UI;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Engine.Particles;
using Engine.UI;
using Ostrel.Statics;
using Players;
using Services.RemoteConfiguration;

namespace Game.Tests.Coilrun.SeasonEvent.Christmas;

public sealed class ChristmasEventTests : IDisposable
{
    private const string ChristmasEve = "2026-12-24 12:00";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("winter-");

    private static ChristmasEventManager Winter => ChristmasEventManager.Instance;

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData(ChristmasEve, true)]
    [InlineData("2029-01-01 00:00", true)]
    [InlineData("2027-01-08 00:00", false)]
    [InlineData("2027-07-01 12:00", false)]
    public void Winter_comes_every_year_and_goes_again(string date, bool isWinter)
    {
        // This run is disposed at once and leaves 5 baubles in the folder. They must still be
        // there on each of the dates, in winter or out of it.
        using (Start(ChristmasEve)) Winter.Currency = 5;
        // The first of January belongs to the winter that began the year before, while midnight of
        // 8 January is already outside.
        using var run = Start(date);
        Assert.Equal(isWinter, run.Host.FindAll<ChristmasShopButton>().Exists(static button => button.IsActiveAndEnabled));
        Assert.Equal(isWinter, SkinShopManager.Instance.SkinShopDataList.Exists(static row => row.skin_id == EventSkin().identifier));
        Assert.Equal(5, Winter.Currency);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void It_snows_at_home_and_not_in_a_match()
    {
        using var run = Start(ChristmasEve);
        Assert.True(Snows());
        run.StartMatch();
        // Waits until the match has really moved on, so that the lobby's snow has had time to go.
        run.RunUntil(() => run.Match is { Progress: > 0 }, 10);
        Assert.False(Snows());

        bool Snows() => run.Host.FindAll<ParticleEffect>().Exists(
            effect => effect.Recipe == run.Host.Content.Get<ParticleRecipe>("Field/Effects/Snow"));
    }

    /// <summary>A winter that ends while he looks: the button, its place and the counter go.</summary>
    [Fact]
    public void Button_and_counter_stay_as_long_as_the_market()
    {
        // The winter ends at 12:01 and the market gets no extra minutes. The run starts at 12:00,
        // so 61 seconds more are past the end.
        using var run = Start(ChristmasEve, remote: new() { ["C_E_END_DATE"] = "2026/12/24/12/01", ["C_E_SHOP_EXTRA_MINUTE"] = "0" });
        Assert.Equal((1, 1), Count());
        run.Run(61);
        Assert.Equal((0, 0), Count());
        Assert.Empty(run.Errors);

        (int Buttons, int Counters) Count() => (run.Host.FindAll<ChristmasShopButton>().Count, run.Host.FindAll<ChristmasBaubleHUD>().Count);
    }

    /// <summary>Other screens have their way out where it stands.</summary>
    [Fact]
    public void The_counter_of_baubles_belongs_to_the_market_alone()
    {
        using var run = Start(ChristmasEve);
        Assert.False(IsShown());
        Winter.ShowShopView();
        Assert.True(IsShown());
        // Laid over the market's own state under a name. Reverting that same name must bring the
        // counter back.
        CurrencyHUDManager.Instance.Apply(EHUDState.Show_Shortcut_Off_Setting_Off, "another screen");
        Assert.False(IsShown());
        CurrencyHUDManager.Instance.Revert("another screen");
        Assert.True(IsShown());
        run.Press("BTN_Close");
        Assert.False(IsShown());

        bool IsShown() => run.Host.FindAll<ChristmasBaubleHUD>().Single().IsActiveAndEnabled;
    }

    /// <summary>What he buys at the market of his first winter he must find again, to wear it.</summary>
    [Fact]
    public void Its_skins_are_in_the_skin_shop_as_soon_as_a_match_opens_the_winter()
    {
        // Start leaves a new player at five matches, one short of the six asked for here.
        using var run = Start(ChristmasEve, remote: new() { [RemoteConfig.C_E_SHOP_ATTEMPT] = "6" });
        Assert.False(IsInShop());
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(6);
        Assert.True(IsInShop());
        Assert.Empty(run.Errors);

        // Goes the player's way: opens the tab, chooses the grade, scrolls to the skin and looks
        // for its thumbnail among the cells. It ends at Home, so that the next call enters the
        // shop afresh.
        bool IsInShop()
        {
            LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop);
            run.Run(1);
            var skin = SkinManager.Instance.GetSkinItem(EventSkin().identifier)!;
            var shop = run.Host.FindAll<SkinShopView>()[0];
            shop.RefreshMenu(skin.Grade);
            run.Host.FindAll<SkinItemList>().Single(static list => list.IsActiveAndEnabled).Scroll(skin.ID, shop.ScrollCurve);
            run.Run(1);
            bool isSeen = run.Host.FindAll<SkinItemView>()
                .Exists(view => view.SceneObject.GetAllInChildren<Image>().Exists(image => image.Picture == skin.Thumbnail));
            LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
            return isSeen;
        }
    }

    /// <summary>The pack in the shop opens the pass. When that is paid, it has no price any more.</summary>
    [Fact]
    public void Bought_from_the_shop_the_pass_is_sold_there_too()
    {
        using var run = Start(ChristmasEve);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop);
        run.Run(2);
        var pack = run.Host.FindAll<PackView>().Single(static view => view.Package.NameEnum == EProductName.eventpass_xmas24);
        // The same button is kept until the end, so the last check sees whether the purchase has
        // switched it off in the shop.
        var price = FindPrice(pack);
        Assert.True(price.IsActiveAndEnabled);
        // This click only opens the pass view. The price there is what pays.
        price.Click();
        run.Run(1);
        FindPrice(run.Host.FindAll<ChristmasPassView>()[0]).Click();
        run.Run(1);
        Assert.True(Winter.IsPurchasedPass);
        Assert.False(price.IsActiveAndEnabled);

        static Button FindPrice(Component view) =>
            view.SceneObject.GetAllInChildren<Button>().First(static button => button.Name == "BTN_TryPurchase");
    }

    /// <summary>He has looked around in the shop before his winter began.</summary>
    [Fact]
    public void The_shop_sells_the_pass_as_soon_as_a_match_opens_the_winter()
    {
        using var run = Start(ChristmasEve, remote: new() { [RemoteConfig.C_E_SHOP_ATTEMPT] = "6" });
        // This first look matters: the shop has been entered without the pack and must take it in
        // later.
        Assert.False(IsInShop());
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(6);
        Assert.True(IsInShop());
        // Coming back once more must not lose the pack.
        Assert.True(IsInShop());
        Assert.Empty(run.Errors);

        bool IsInShop()
        {
            LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop);
            run.Run(1);
            bool isSold = run.Host.FindAll<PackView>().Exists(static view => view.Package.NameEnum == EProductName.eventpass_xmas24);
            LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
            return isSold;
        }
    }

    [Theory]
    [InlineData(EChristmasRewardType.Gold)]
    [InlineData(EChristmasRewardType.Gem)]
    [InlineData(EChristmasRewardType.Skin)]
    [InlineData(EChristmasRewardType.Box)]
    public void Whoever_is_killed_when_he_has_paid_gets_what_he_paid_for_once(EChristmasRewardType type)
    {
        string killed = Path.Combine(_folder.FullName, "killed");
        long before;
        int left = 0;
        using (var run = Start(ChristmasEve))
        {
            Winter.Currency = 1000;
            before = Wealth();
            // The event comes when the baubles change, so the copy holds the data just as a game
            // killed at that moment would leave it.
            Winter.OnChangedCurrencyEvent += baubles =>
            {
                left = (int)baubles;
                run.CopyData(killed);
            };
            Buy(run, type);
            Assert.True(left < 1000);
        }

        long worth = 0;
        // Only what a box holds isn't his at once.
        for (int start = 0; start < (type == EChristmasRewardType.Box ? 2 : 1); start++)
        {
            using var run = Start(ChristmasEve, killed);
            Assert.Equal(left, Winter.Currency);
            // Any rise will do, since Wealth puts coins, gems and skins into one number.
            Assert.True(Wealth() > before);
            if (start == 0) worth = Wealth();
            Assert.Equal(worth, Wealth());
            Assert.Empty(run.Errors);
        }
    }

    /// <summary>The store delivers it with the next start.</summary>
    [Fact]
    public void The_pass_brings_its_baubles_once_however_late_it_comes()
    {
        using (var run = Start(ChristmasEve, store: "later"))
        {
            Winter.ShowPassView(null);
            run.Press("BTN_TryPurchase");
            run.Run(12);
            // With this store the purchase is still open after 12 seconds, so neither pass nor
            // baubles may be there.
            Assert.Equal((false, 0), (Winter.IsPurchasedPass, Winter.Currency));
        }

        int baubles = 0;
        for (int start = 0; start < 2; start++)
        {
            using var run = Start(ChristmasEve);
            Assert.True(Winter.IsPurchasedPass && Winter.Currency > 0);
            // The first start sets the amount. The second must find it unchanged, or the pass
            // would have brought its baubles again.
            if (start == 0) baubles = Winter.Currency;
            Assert.Equal(baubles, Winter.Currency);
        }
    }

    [Fact]
    public void The_next_winter_sells_everything_anew_but_skins()
    {
        using (var run = Start(ChristmasEve))
        {
            Winter.Currency = 1000;
            Buy(run, EChristmasRewardType.Gem);
            Buy(run, EChristmasRewardType.Skin);
            Assert.Equal((1, 1), Sold(run));
        }

        // Somebody has moved this winter's beginning.
        using (var run = Start(ChristmasEve, remote: new() { ["C_E_START_DATE"] = "2026/12/05/00/00" })) Assert.Equal((1, 1), Sold(run));
        // A year later the gems count from 0 again, but the skin stays sold.
        using (var run = Start("2027-12-24 12:00")) Assert.Equal((0, 1), Sold(run));

        // Reads the counts from the labels of the open market, where the part before the slash is
        // what was bought: 1/5 gives 1.
        static (int Gems, int Skins) Sold(GameRun run)
        {
            Winter.ShowShopView();
            int[] sold =
            [
                .. run.Host.FindAll<ChristmasShopPanel>()
                    .Select(static panel => panel.SceneObject.GetAllInChildren<Text>().First(static text => text.Name == "TMP_PurchaseCount").Value)
                    .Select(static text => int.Parse(text.Split('/')[0], CultureInfo.InvariantCulture)),
            ];
            return (sold[IndexOf(EChristmasRewardType.Gem)], sold[IndexOf(EChristmasRewardType.Skin)]);
        }
    }

    [Fact]
    public void Baubles_of_a_match_are_booked_once()
    {
        using var run = Start(ChristmasEve);
        var outcome = new MatchOutcome { Reason = EGameOverReason.Fail_By_Enemy, Coin = 1, Gem = 1, ShownCoin = 1, Baubles = 7 };
        outcome.PayBaubles();
        // Pay comes after PayBaubles and must not book them again: 7, not 14.
        outcome.Pay();
        Assert.Equal(7, Winter.Currency);
    }

    private static ChristmasShopData EventSkin() => ChristmasShopData.DataList[IndexOf(EChristmasRewardType.Skin)];

    /// <summary>
    /// Gives -1 if no row has this type. Buy relies on that; EventSkin needs a row to exist.
    /// </summary>
    private static int IndexOf(EChristmasRewardType type) => ChristmasShopData.DataList.FindIndex(row => row.RewardType == type);

    /// <summary>
    /// One sum to compare, in which a coin, a gem and a skin each count as 1.
    /// </summary>
    private static long Wealth() =>
        UserDataManager.Wallet.Total_Coin_Get + UserDataManager.Wallet.Total_Gem_Get + SkinShopManager.Instance.HasSkinCount;

    /// <summary>
    /// A missing type is written into the gem row before the market opens, so the panel is built
    /// with it and IndexOf then finds that row. The caller must have enough baubles.
    /// </summary>
    private static void Buy(GameRun run, EChristmasRewardType type)
    {
        // What the market doesn't sell at present, it sells here in place of gems.
        if (IndexOf(type) < 0) ChristmasShopData.DataList[IndexOf(EChristmasRewardType.Gem)].reward_type = (int)type;
        Winter.ShowShopView();
        run.Run(2);
        var panel = run.Host.FindAll<ChristmasShopPanel>()[IndexOf(type)];
        panel.SceneObject.GetAllInChildren<Button>().First(static button => button.Name == "BTN_Claim").Click();
    }

    // At home, after enough matches for everything that winter brings.
    private GameRun Start(string date, string? folder = null, string store = "", Dictionary<string, string>? remote = null)
    {
        IReadOnlyDictionary<string, string> values = remote ?? [];
        // AssumeUniversal alone would convert to local time: 12:00 would become 13:00 on a machine
        // one hour ahead. AdjustToUniversal keeps it at 12:00 UTC.
        var now = DateTime.Parse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);
        // The callback replaces values with the full set for this date, and the GameRun below is
        // built from that.
        new DailyConfiguration(new KnownConfiguration(values), now).Fetch(all => values = all);
        var run = new GameRun(dataFolder: folder ?? Path.Combine(_folder.FullName, "data"), remote: values, start: now, store: store);
        // Only a new folder gets the five matches. One with saved progress keeps its own count, so
        // a restart changes nothing.
        if (UserDataManager.Stage.TotalAttempt == 0)
        {
            GameRun.EnterLobbyAfter(matches: 5);
        }

        run.ComeHome();
        run.Run(1);
        return run;
    }
}
