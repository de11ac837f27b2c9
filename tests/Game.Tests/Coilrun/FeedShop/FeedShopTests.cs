/*
 * Drives the feed shop through its buttons and its manager, and checks ownership, the equipped
 * look, the wallet and the save. Visit starts a game on the test's folder, skips the onboarding
 * unless told otherwise, and lets Open lead to the shop's feed page. Buyable then picks a row that
 * is still to be had, Select clicks its tile, and Watch earns one video's worth of it. Tests about
 * saving open a second GameRun on the same folder once the first has been disposed, since the
 * manager and the wallet are reached through statics that belong to the running game.
 */
using Coilrun.Ability;
using Coilrun.CustomShop;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.Field;
using Coilrun.Lobby;
using Coilrun.UserData;
using Coilrun.Util;
using Engine.Drawing;
using Engine.UI;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.FeedShop;

/// <summary>How a player comes to looks of feed, and keeps them.</summary>
public sealed class FeedShopTests : IDisposable
{
    private const string SaveName = "feed_shop_save";

    private readonly string _folder = Directory.CreateTempSubdirectory("feed-").FullName;

    /// <summary>
    /// Asks for the instance on each use, so that after a second GameRun has started it is not the
    /// manager of the first that answers.
    /// </summary>
    private static FeedShopManager Shop => FeedShopManager.Instance;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_ruined_save_costs_no_more_than_the_last_change()
    {
        int first;
        using (new GameRun(dataFolder: _folder))
        {
            first = Buyable(ECurrencyType.Gem).feed_id;
            Shop.PurchaseFeed(first, equip: true);
            // This is the last change before the file is ruined, and the one that may be lost: the
            // second run is asked only about the first look.
            Shop.PurchaseFeed(Buyable(ECurrencyType.RV).feed_id, equip: false);
            File.WriteAllText(FileSaveUtil.GetFullPath(SaveName, true), "ruined");
        }

        using (new GameRun(dataFolder: _folder))
        {
            Assert.True(Shop.HasFeedSkin(first));
            Assert.Equal(first, Shop.EquipFeedID);
        }
    }

    /// <summary>
    /// The three saves equip a look that is not among the purchased ones, name -1 as both equipped
    /// and purchased, and hold no keys at all. In each case the basic feed must be owned and
    /// equipped after loading.
    /// </summary>
    [Theory]
    [InlineData("""{"fe_ke_eq_fe_id":"{other}", "fe_ke_pu_fe_id":[]}""")]
    [InlineData("""{"fe_ke_eq_fe_id":"-1", "fe_ke_pu_fe_id":["-1"]}""")]
    [InlineData("{}")]
    public void The_basic_feed_is_always_owned_and_lies_where_the_chosen_one_cannot(string save)
    {
        // Buyable reads the shop's list, so the placeholder can only be filled in while a game
        // runs. The other two saves have none and are written as they stand.
        using (new GameRun(dataFolder: _folder))
            FileSaveUtil.Save(SaveName, save.Replace("{other}", $"{Buyable(ECurrencyType.Gem).feed_id}", StringComparison.Ordinal), true, true);
        using (new GameRun(dataFolder: _folder))
        {
            Assert.True(Shop.HasFeedSkin(FeedShopManager.BASIC_FEED_ID));
            Assert.Equal(FeedShopManager.BASIC_FEED_ID, Shop.EquipFeedID);
        }
    }

    [Fact]
    public void A_look_chosen_at_home_helps_in_the_next_match()
    {
        using var run = new GameRun();
        var (feedID, ability) = FeedManager.Instance.GetFeedItemList()!
            .Select(static look => (look.ID, FeedManager.Instance.GetAbilityData(look.ID)))
            .First(static look => look.Item2 is { Value: > 0 });
        // Equipped before the match starts, as the ability table is read right after the start.
        Shop.EquipFeed(feedID);
        run.StartMatch();
        Assert.True(run.Match!.Player.AbilityTable.GetValue(EAbilityResourceType.Feed, ability!.Type) > 0);
    }

    [Fact]
    public void A_look_chosen_at_home_lies_there_at_once()
    {
        using var run = new GameRun();
        // The look must differ from the equipped one, or the pieces that lay there before would
        // pass the check as well.
        var look = FeedManager.Instance.GetFeedItemList()!.First(static look => look.ID != Shop.EquipFeedID && look.Kinds.Count == 0);
        Shop.EquipFeed(look.ID);
        run.Run(0.1);
        var pieces = run.Host.FindAll<LobbyFeed>()[0].SceneObject.GetAllInChildren<FeedItem>();
        Assert.NotEmpty(pieces);
        Assert.All(pieces, piece => Assert.Same(MeshOf(look), MeshOf(piece)));

        static Mesh? MeshOf(FeedItem feed) => feed.Renderers.OfType<Model>().First().Mesh;
    }

    /// <summary>Or he would begin with another level than the one that he sees at home.</summary>
    [Fact]
    public void Levels_that_a_look_gives_show_at_home()
    {
        using var run = new GameRun();
        // Taken before the look is changed, as the base for both checks: with level 1 and an
        // ability value of 2 the player must show 3, and 1 again once the basic feed is back.
        int level = run.Match!.Player.BaseStat.Level;
        var (feedID, ability) = FeedManager.Instance.GetFeedItemList()!
            .Select(static look => (look.ID, FeedManager.Instance.GetAbilityData(look.ID)))
            .First(static look => look.Item2?.Type == EAbilityType.StartLevel);
        Shop.EquipFeed(feedID);
        Assert.Equal(level + (int)ability!.Value, run.Match.Player.BaseStat.Level);
        Shop.EquipFeed(FeedShopManager.BASIC_FEED_ID);
        Assert.Equal(level, run.Match.Player.BaseStat.Level);
    }

    /// <summary>And is saved before that: should the game end in between, nobody has paid for nothing.</summary>
    [Theory]
    [InlineData(ECurrencyType.Gem)]
    [InlineData(ECurrencyType.Coin)]
    public void A_look_is_paid_for_once_and_lies_in_the_next_match(ECurrencyType currency)
    {
        using var run = Visit();
        var wallet = UserDataManager.Wallet;
        var row = Buyable(currency);
        // One short of the price: at 100 the wallet holds 99. The button must then open the shop
        // and leave both the wallet and the ownership as they were.
        wallet.SetValue(currency, row.price_value - 1, autoSave: true);
        Select(run, row);
        run.Press("BTN_Purchase");
        Assert.True(run.IsShown("BTN_Shop"));
        Assert.Equal((false, row.price_value - 1), (Shop.HasFeedSkin(row.feed_id), wallet.GetValue(currency)));
        run.Press("BTN_Close");

        // Three more than the price, so that the 3 left at the end show that the price was taken
        // exactly once.
        wallet.SetValue(currency, row.price_value + 3, autoSave: true);
        string saved = "";
        // Subscribed after the wallet was filled, so the first change that Look hears of is the
        // payment. It reads the save file at that moment, and finding the look there proves that
        // it was written before the balance changed. Both events are needed because the test runs
        // for either currency.
        wallet.OnChangedCoinEvent += Look;
        wallet.OnChangedGemEvent += Look;
        run.Press("BTN_Purchase");
        // Ids stand in the save as quoted strings. With the quotes in the search, id 12 is not
        // found inside 112.
        Assert.Contains($"\"{row.feed_id}\"", saved, StringComparison.Ordinal);
        run.Press("BTN_Equip");
        Assert.Equal((true, row.feed_id, 3), (Shop.HasFeedSkin(row.feed_id), Shop.EquipFeedID, wallet.GetValue(currency)));
        Assert.False(run.IsShown("BTN_Purchase"));

        LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        run.StartMatch();
        run.Run(3);
        var eaten = run.Host.FindAll<Feed>().Where(static feed => feed.IsActiveAndEnabled).ToList();
        Assert.NotEmpty(eaten);
        Assert.All(eaten, feed => Assert.Equal(row.feed_id, feed.SceneObject.GetInChildren<FeedItem>()!.ID));
        Assert.Empty(run.Errors);

        void Look(long balance) => saved = FileSaveUtil.Load(SaveName, true, true);
    }

    [Fact]
    public void The_main_button_follows_the_wallet_only_where_a_price_stands()
    {
        using var run = Visit();
        var wallet = UserDataManager.Wallet;
        // Both rows are picked before packed is altered, because Buyable goes by the currency of
        // the row. Afterwards packed has the price type of the gem look but is unlocked by a
        // purchase.
        var (dear, packed) = (Buyable(ECurrencyType.Gem), Buyable(ECurrencyType.RV));
        (packed.price_type, packed.unlock_type) = (dear.price_type, (int)ESkinUnlockType.Purchase_Unlock);
        wallet.SetValue(ECurrencyType.Gem, 0, autoSave: true);
        var button = run.Host.FindAll<FeedShopView>().Single().PurchaseButton;

        Select(run, dear);
        Assert.True(button.IsTooDear);
        // Brings the wallet from 0 to exactly the price, which must already be enough.
        wallet.UpdateGem(dear.price_value, new SourceInfo(ECurrencySource.Mission));
        Assert.False(button.IsTooDear);

        Select(run, packed);
        // Text that is no price must survive a change of the wallet, which would otherwise be the
        // moment to write a price over it. A click then leads to the shop's page and gives nothing
        // away.
        string way = button.Price;
        wallet.UpdateGem(1, new SourceInfo(ECurrencySource.Mission));
        Assert.Equal((way, ECurrencyType.Unknown), (button.Price, button.Currency));
        button.Click();
        Assert.Equal((false, ELobbyButtonType.Shop), (Shop.HasFeedSkin(packed.feed_id), LobbyManager.Instance.FocusButtonType));
    }

    [Fact]
    public void Videos_are_counted_and_the_last_one_brings_the_look()
    {
        // Declared out here because the second visit needs the id and the price of the row that
        // the first one picked.
        var row = new FeedShopData();
        using (var run = Visit())
        {
            row = Buyable(ECurrencyType.RV);
            Select(run, row);
            Watch(run);
            Assert.False(Shop.HasFeedSkin(row.feed_id));
        }

        using (var run = Visit())
        {
            Select(run, row);
            // Starts at 1 for the video watched in the first visit. At a price of 3 two more
            // follow, and ownership is checked before each, so the look may come with neither the
            // first nor the second.
            for (int video = 1; video < row.price_value; video++)
            {
                Assert.False(Shop.HasFeedSkin(row.feed_id));
                Watch(run);
            }

            Assert.Equal((true, row.feed_id), (Shop.HasFeedSkin(row.feed_id), Shop.EquipFeedID));
        }
    }

    [Fact]
    public void The_first_visit_brings_a_gift_and_leads_to_its_use()
    {
        using var run = Visit(isFirst: true);
        // Single also demands that the gift is the only look owned besides the basic one.
        int gift = Shop.HasFeeds.Single(static feed => feed != FeedShopManager.BASIC_FEED_ID);
        run.RunUntil(static () => FocusOverlayHelper.IsActive, 5);
        Select(run, gift);
        run.Press("BTN_Equip");
        Assert.Equal((gift, false), (Shop.EquipFeedID, FocusOverlayHelper.IsActive));
        Assert.False(Shop.IsAnyNewFeed);
        Assert.Empty(run.Errors);
    }

    /// <summary>He won it before he ever came: there is no button left to which the guide could lead.</summary>
    [Fact]
    public void The_guide_ends_where_nothing_is_left_to_be_pressed()
    {
        using var run = new GameRun(dataFolder: _folder);
        int gift = Shop.FeedShopDataList.Order().ElementAt(1).feed_id;
        // Owned and equipped before the shop opens, so selecting it has to end the guide without a
        // further press.
        Shop.PurchaseFeed(gift, equip: true);
        Open(run);
        run.RunUntil(static () => FocusOverlayHelper.IsActive, 5);
        Select(run, gift);
        Assert.False(FocusOverlayHelper.IsActive);
    }

    [Fact]
    public void Who_waits_for_the_player_to_see_a_look_is_called_once()
    {
        using var run = new GameRun();
        int called = 0;
        int feed = Buyable(ECurrencyType.Gem).feed_id;
        // The look is owned as soon as the view shows, while the callback waits until the view
        // goes. The count then rises by one each time: by the button, by the view being destroyed
        // unpressed, and at once for -1, which shows no view and changes nothing.
        Shop.ShowFeedRewardView(feed, new SourceInfo(ECurrencySource.Mission), () => called++);
        Assert.Equal((true, 0), (Shop.HasFeedSkin(feed), called));
        run.Press("BTN_Equip");
        Assert.Equal(1, called);

        Shop.ShowFeedRewardView(feed, new SourceInfo(ECurrencySource.Mission), () => called++);
        run.Host.FindAll<FeedRewardView>().Single().SceneObject.Destroy();
        Assert.Equal(2, called);

        int owned = Shop.HasFeedCount;
        Shop.ShowFeedRewardView(-1, new SourceInfo(ECurrencySource.Mission), () => called++);
        Assert.Equal((3, owned, feed), (called, Shop.HasFeedCount, Shop.EquipFeedID));
    }

    [Fact]
    public void A_shop_that_was_taken_out_of_memory_opens_anew()
    {
        using var run = Visit();
        // Released while the page is open. Going home and opening it again must build tiles that
        // can be selected and bought.
        Shop.Release();
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        Open(run);
        Select(run, Buyable(ECurrencyType.Gem));
        Assert.True(run.IsShown("BTN_Purchase"));
        Assert.Empty(run.Errors);
    }

    /// <summary>
    /// A price above 1 leaves room for a wallet that is one short but not empty, and for more than
    /// one video. Owned looks are left out, so the answer changes after a purchase: keep the row if
    /// it is needed again.
    /// </summary>
    private static FeedShopData Buyable(ECurrencyType currency) => Shop.FeedShopDataList.First(row =>
        row.CurrencyType == currency && row.UnlockType == ESkinUnlockType.Always_unlock && row.price_value > 1 && !Shop.HasFeedSkin(row.feed_id));

    private static void Select(GameRun run, FeedShopData row) => Select(run, row.feed_id);

    private static void Select(GameRun run, int feedID)
    {
        // Tiles carry no id here, so the place in the sorted list stands for the place among the
        // views. An unknown id gives -1, at which ElementAt throws.
        int place = Shop.FeedShopDataList.Order().ToList().FindIndex(row => row.feed_id == feedID);
        run.Host.FindAll<FeedItemView>().ElementAt(place).SceneObject.GetInChildren<Button>()!.Click();
        run.Run(0.5);
    }

    private static void Watch(GameRun run)
    {
        run.Press("BTN_Purchase");
        run.Press("Finish");
        // The look or the count arrives only after the video has let go, hence the wait and the
        // further second.
        run.RunUntil(static () => !AdsHelper.RewardedVideo.IsBusy, 60);
        run.Run(1);
    }

    private static void Open(GameRun run)
    {
        GameRun.EnterLobbyAfter(matches: 3);
        run.Run(3);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop, ECustomType.Feed);
    }

    private GameRun Visit(bool isFirst = false)
    {
        var run = new GameRun(dataFolder: _folder);
        // Has to come before Open, as the first visit to the page is what brings the gift and the
        // guide. The caller disposes of the run.
        if (!isFirst) Shop.SkipOnboardingForCheat();
        Open(run);
        run.Run(1);
        return run;
    }
}
