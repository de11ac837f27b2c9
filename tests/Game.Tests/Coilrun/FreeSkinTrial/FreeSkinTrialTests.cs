/*
 * Plays whole matches with a trial skin: the item is picked up, the snake dies, the skin is
 * offered, and only then does the result pay its coins. Start sets up a run in which one known
 * skin can be tried at a chosen price, Take and Die bring the match to the offer, and ExpectResult
 * checks that the match still ends properly. Start also fills _skin, so it has to run before
 * anything that reads that field. Runs that share _folder share their saved data, which lets a
 * test close the game and look at what the next start finds.
 */
using Coilrun.Field;
using Coilrun.SkinShop;
using Coilrun.Snake;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;
using TrialItem = Coilrun.Field.FreeSkinTrial;

namespace Game.Tests.Coilrun.FreeSkinTrial;

/// <summary>A skin is tried in a match and offered before its result.</summary>
public sealed class FreeSkinTrialTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("trial-").FullName;

    // Sold for gems, and begins with more levels.
    private int _skin;

    private static SkinShopManager Skins => SkinShopManager.Instance;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_item_comes_in_the_third_match_ahead_of_the_player_and_dresses_him_for_the_rest_of_it()
    {
        // Nobody eats him meanwhile.
        using var run = new GameRun(seed: 2, remote: new Dictionary<string, string> { ["FT_ITEM_COOLTIME"] = "1" });
        // Matches 1 and 2 must show no active item after three seconds and are ended by a death.
        // The third is left running, because the rest of the test needs its item.
        for (int match = 1; match <= 3; match++)
        {
            run.StartMatch();
            run.Run(3);
            Assert.Equal(match == 3, run.Host.FindAll<TrialItem>().Exists(static item => item.SceneObject.ActiveInHierarchy));
            if (match == 3) break;
            Die(run);
            run.LeaveResult();
        }

        var player = run.Match!.Player;
        int worn = player.EquipSkinID;
        Take(run);
        run.Run(4);
        int tried = player.EquipSkinID;
        Assert.NotEqual(worn, tried);
        // Reviving through a video must not undress the snake. The shop's equipped skin is
        // compared as well, since wearing a trial must not change what the player has chosen for
        // good.
        player.Die(ESnakeType.Enemy, "Duke");
        run.Press("BTN_Revive_AD");
        run.Press("Finish");
        run.RunUntil(() => !player.IsDead, 5);
        Assert.Equal(tried, player.EquipSkinID);
        Assert.Equal(worn, Skins.EquipSkinID);
    }

    [Fact]
    public void A_tried_skin_helps_its_snake_without_taking_levels_from_it()
    {
        using var run = Start(EFreeSkinCurrencyType.RV, 2);
        var player = run.Match!.Player;
        // Level 50 is set before the skin is taken, so a bonus that replaced the level instead of
        // adding to it would pull the snake down and fail the check below. The comparison is a
        // lower bound because the snake may also grow by eating while the match runs.
        player.SetLevel(50);
        Take(run);
        run.Run(4);
        Assert.Equal(_skin, player.EquipSkinID);
        Assert.True(player.BaseStat.Level >= 50 + SkinAbilityData.GetData(_skin)!.Value);
    }

    [Fact]
    public void A_skin_that_is_bitten_in_the_last_second_is_worn_in_the_duel()
    {
        using var run = Start(EFreeSkinCurrencyType.RV, 2, playTime: 4);
        var player = run.Match!.Player;
        // The item is taken in the last fifth of a match shortened by playTime, and the four
        // seconds that follow carry it past the end, so the change of skin and the change to the
        // duel overlap.
        run.RunUntil(() => run.Match.Progress > 0.8f, 10);
        Take(run);
        run.Run(4);
        Assert.Equal((true, _skin), (run.Match.Progress >= 1, player.EquipSkinID));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_skin_that_is_put_on_at_home_helps_in_the_next_match()
    {
        using var run = new GameRun();
        int level = run.Match!.Player.BaseStat.Level;
        // The start level ability is looked up in the table rather than named by an id, so the
        // test holds for whichever skin comes first with it. The snake is already standing at
        // home, and equipping must raise its level at once.
        var ability = DataBase.GetValues<SkinAbilityData>(DataBase.TYPE_BY.ID).First(static row => row.Type == EAbilityType.StartLevel);
        Skins.PurchaseSkin(ability.skin_id, equip: true);
        Assert.Equal(level + ability.Value, run.Match.Player.BaseStat.Level);
    }

    /// <summary>
    /// The three cases are two videos, the full shop price in gems, and a shop cost that comes to
    /// nothing. In the last one the wallet is given no gems, so a claim that asked for any would
    /// fail.
    /// </summary>
    [Theory]
    [InlineData(EFreeSkinCurrencyType.RV, 2, 0)]
    [InlineData(EFreeSkinCurrencyType.ShopCost, 0, 1000)]
    [InlineData(EFreeSkinCurrencyType.ShopCost, 1, 0)]
    public void A_tried_skin_is_kept_for_videos_for_gems_or_for_nothing(EFreeSkinCurrencyType currency, int value, int gems)
    {
        using var run = Start(currency, value);
        UserDataManager.Wallet.UpdateGem(gems, new SourceInfo(ECurrencySource.Etc));
        long before = UserDataManager.Wallet.Gem;
        Take(run);
        Die(run);
        run.Press("BTN_Claim");
        // Each video needs its own claim: with a value of 2 the presses are claim, finish, claim,
        // finish. The claim before the loop belongs to the first video, so none is pressed after
        // the last.
        for (int videos = currency == EFreeSkinCurrencyType.RV ? value : 0; videos > 0; videos--)
        {
            run.Press("Finish");
            if (videos > 1) run.Press("BTN_Claim");
        }

        run.RunUntil(() => Skins.HasSkin(_skin), 5);
        // The gems handed out also tell which price to expect: zero for videos and for the free
        // case, otherwise the price in the skin's shop row.
        int price = gems == 0 ? 0 : Skins.FindRow(_skin)!.price_value;
        Assert.Equal(before - price, UserDataManager.Wallet.Gem);
        run.Press("BTN_Equip");
        Assert.Equal(_skin, Skins.EquipSkinID);
        ExpectResult(run);
    }

    [Fact]
    public void Whoever_gives_a_skin_back_after_a_video_is_asked_once_more()
    {
        // Three videos are asked for and one is watched, so something would be lost by leaving.
        // YES leads back to the offer, where closing asks again, and NO gives the skin up and lets
        // the result come.
        using var run = Start(EFreeSkinCurrencyType.RV, 3);
        Take(run);
        Die(run);
        run.Press("BTN_Claim");
        run.Press("Finish");
        run.Press("BTN_TapToClose");
        run.Press("BTN_YES");
        run.Press("BTN_TapToClose");
        run.Press("BTN_NO");
        Assert.False(Skins.HasSkin(_skin));
        ExpectResult(run);
    }

    [Fact]
    public void Nobody_is_offered_what_he_owns()
    {
        using var run = Start(EFreeSkinCurrencyType.RV, 2);
        // The skin is bought after Start has chosen it and before the item is taken, so the snake
        // tries on something it already owns.
        Skins.PurchaseSkin(_skin, equip: false);
        Take(run);
        Die(run);
        run.Run(1);
        Assert.False(run.IsShown("BTN_Claim"));
        ExpectResult(run);
    }

    [Fact]
    public void Without_enough_gems_the_offer_stays()
    {
        using var run = Start(EFreeSkinCurrencyType.ShopCost, 0);
        Take(run);
        Die(run);
        run.Press("BTN_Claim");
        Assert.False(Skins.HasSkin(_skin));
        // The failed claim puts a window over the offer. It has to be closed first, and the offer
        // beneath it can then be declined in the usual way.
        run.Press("BTN_Close");
        run.Press("BTN_TapToClose");
        ExpectResult(run);
    }

    /// <summary>The match is decided before the offer, and what he got there is his, also for a video that has run to its end.</summary>
    [Theory]
    [InlineData(EFreeSkinCurrencyType.ShopCost, "BTN_TapToClose", false)]
    [InlineData(EFreeSkinCurrencyType.ShopCost, "BTN_Equip", true)]
    [InlineData(EFreeSkinCurrencyType.RV, "Finish", true)]
    public void Closing_the_window_at_the_offer_pays_the_match_once(EFreeSkinCurrencyType currency, string lastSeen, bool isKept)
    {
        long earned;
        using (var run = Start(currency, 1))
        {
            Take(run);
            Die(run);
            // Without a claim the window closes on an open offer and no skin is kept. With one,
            // the free purchase has already reached its equip button, or the video has ended and
            // only its finish button is left unpressed.
            if (lastSeen != "BTN_TapToClose") run.Press("BTN_Claim");
            run.RunUntil(() => run.IsShown(lastSeen), 20);
            // Nothing is paid while the offer is open, although the outcome is already fixed. The
            // coins are read from that outcome now and must be in the wallet exactly once after
            // the restart.
            Assert.Equal(0, UserDataManager.Wallet.Coin);
            earned = run.Match!.Outcome!.Coin;
            run.Host.Quit();
        }

        using var next = new GameRun(dataFolder: _folder);
        Assert.Equal((earned, isKept), (UserDataManager.Wallet.Coin, Skins.HasSkin(_skin)));
    }

    // There is one skin to try.
    private GameRun Start(EFreeSkinCurrencyType currency, int value, int playTime = 0)
    {
        var run = new GameRun(dataFolder: _folder, remote: new Dictionary<string, string> { ["AB_P_T"] = $"{playTime}" });
        // The skin must both raise the start level, which one test measures, and be sold for gems,
        // which others pay with. Rewriting every group row afterwards makes any draw end at this
        // skin and this price.
        _skin = DataBase.GetValues<SkinAbilityData>(DataBase.TYPE_BY.ID)
            .First(static row => row.Type == EAbilityType.StartLevel && Skins.FindRow(row.skin_id)?.CurrencyType == ECurrencyType.Gem).skin_id;
        foreach (var row in DataBase.GetValues<FreeSkinTrialGoupData>(DataBase.TYPE_BY.ID))
            (row.skin_id, row.currency_type, row.currency_value) = (_skin, (int)currency, value);
        run.StartMatch();
        run.Run(1);
        return run;
    }

    /// <summary>
    /// Hands the item from the pool straight to the player, so no test depends on steering the
    /// snake to it.
    /// </summary>
    private static void Take(GameRun run) =>
        run.Match!.Player.OnGetFieldItem(FieldItemPool.Instance.Get(EFieldItemType.FreeSkinTrial)!);

    /// <summary>
    /// Declines the revival too, since the offer comes only after the death is final.
    /// </summary>
    private static void Die(GameRun run)
    {
        run.Match!.Player.Die(ESnakeType.Enemy, "Duke");
        run.Press("BTN_NoThanks");
    }

    /// <summary>
    /// The wallet must equal the outcome exactly, which holds because these runs begin without
    /// coins. Quitting before the comparison also shows that closing the game does not pay a second
    /// time.
    /// </summary>
    private static void ExpectResult(GameRun run)
    {
        run.RunUntil(() => run.IsShown("BTN_TapToContinue"), 20);
        run.Host.Quit();
        Assert.Equal(run.Match!.Outcome!.Coin, UserDataManager.Wallet.Coin);
        Assert.Empty(run.Errors);
    }
}
