/*
 * Plays the talent board through a whole GameRun: the guided first purchase, the effect on snake
 * and pay, refused purchases, damaged saves and the help popup. ComeHome brings a player with some
 * progress to the lobby, and Follow clicks a tab once the guide points to it. GiveCoins sets the
 * wallet, so that each purchase can be checked to the coin. Expected effects are summed from the
 * talent table itself and not written down as numbers.
 */
using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Coilrun.Lobby;
using Coilrun.Shop.UI;
using Coilrun.Talent;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Talent;

public sealed class TalentManagerTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("talents-").FullName;

    private static TalentManager Talents => TalentManager.Instance;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_first_talent_is_a_gift_paid_once_and_kept_by_whoever_is_killed_then()
    {
        string killed = Path.Combine(_folder, "killed");
        using (var run = ComeHome())
        {
            GiveCoins(100);
            Follow(run, ELobbyButtonType.Talent);
            int price = TalentViewOrderData.GetFirstTalentPrice();
            // A player who has less than the first price is raised to it, and one who has more
            // keeps it: the wallet holds the larger of 100 and the price. The HUD is blocked while
            // the guide runs.
            Assert.Equal((Math.Max(100, price), true), (UserDataManager.Wallet.Coin, Talents.IsBlockHud));
            run.Press("BTN_Select");
            run.Press("BTN_Purchase");
            // Copied right after the purchase, with no further frame asked for, so coins and
            // talent must have been saved together by then.
            run.CopyData(killed);
            Assert.Equal((Math.Max(0, 100 - price), 1), (UserDataManager.Wallet.Coin, Talents.TotalPurchasedCount));
            Follow(run, ELobbyButtonType.Home);
            run.ComeHome();
            Assert.Equal((false, false), (Talents.IsBlockHud, FocusOverlayHelper.IsActive));
            Assert.Empty(run.Errors);
        }

        using var next = new GameRun(dataFolder: killed);
        Assert.Equal((0L, 1), (UserDataManager.Wallet.Coin, Talents.TotalPurchasedCount));
    }

    [Fact]
    public void Everything_learned_reaches_the_snake_and_its_pay()
    {
        using var run = ComeHome();
        var player = run.Match!.Player;
        int level = player.BaseStat.Level;
        player.BaseCoin = 1000;
        // Taken before anything is learned, since the rewards below are checked as a difference
        // between two outcomes of the same match.
        var before = MatchOutcome.Of(EGameOverReason.Success, player, 100);
        Talents.EnableAllTalentsForCheat();
        // The match already runs, so it has to be told before its snake takes on what was learned.
        run.Match.OnPurchaseTalent();
        Assert.Equal(level + Sum(EAbilityType.StartLevel, EAbilityValueType.Amount), player.BaseStat.Level);
        foreach (var type in (EAbilityType[])[EAbilityType.MoveSpeed, EAbilityType.ExpUp, EAbilityType.FeedArea, EAbilityType.BoostBuff])
        {
            float learned = Sum(type, EAbilityValueType.Percent);
            Assert.True(learned > 0, $"nobody can learn {type}");
            // The table holds whole percent and the snake's abilities hold fractions: 15 becomes
            // 0.15.
            Assert.Equal(learned * 0.01f, player.AbilityTable.GetValue(type), 0.0001f);
        }

        var after = MatchOutcome.Of(EGameOverReason.Success, player, 100);
        Assert.Equal(Sum(EAbilityType.RewardGem, EAbilityValueType.Amount), after.Gem - before.Gem);
        // One percent of the 1000 base coins is 10, so 5 percent and a fixed 20 would give 70
        // more. The range of one coin allows for rounding.
        float more = (10 * Sum(EAbilityType.RewardCoin, EAbilityValueType.Percent)) + Sum(EAbilityType.RewardCoin, EAbilityValueType.Amount);
        Assert.InRange(after.Coin - before.Coin, more, more + 1);
    }

    [Fact]
    public void Nothing_is_sold_beyond_the_players_stage_or_before_the_talent_below_or_without_the_money()
    {
        using var run = ComeHome();
        Talents.SkipOnboardingForCheat();
        GiveCoins(1_000_000);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Talent);
        run.Run(1);
        var second = Find(1);
        // The talent with index 1 is not bought yet, so index 2 must be refused despite a million
        // coins.
        Talents.TryPurchase(Find(2));
        UserDataManager.Stage.SetStage_Cheat(0);
        // At stage 0 the talent of the highest stage group is out of reach, again whatever the
        // wallet holds.
        Talents.TryPurchase(run.Host.FindAll<NormalTalentItemView>().MaxBy(static item => item.Talent.StageGroup)!);
        Assert.Equal((1_000_000L, 1), (UserDataManager.Wallet.Coin, Talents.TotalPurchasedCount));

        // One coin short: nothing is bought, but the player is offered coins.
        GiveCoins(second.Talent.Item.currency_value - 1);
        Talents.TryPurchase(second);
        Assert.Equal((1, 1), (Talents.TotalPurchasedCount, run.Host.FindAll<CurrencyOfferView>().Count));

        GiveCoins(second.Talent.Item.currency_value);
        Talents.TryPurchase(second);
        // Pressed twice, it is sold once: the exact price is gone and the count is 2, not 3.
        Talents.TryPurchase(second);
        Assert.Equal((0L, 2), (UserDataManager.Wallet.Coin, Talents.TotalPurchasedCount));

        NormalTalentItemView Find(int viewIndex) =>
            run.Host.FindAll<NormalTalentItemView>().First(item => item.Talent.ViewIndex == viewIndex);
    }

    [Fact]
    public void A_damaged_file_costs_only_its_own_track()
    {
        using (ComeHome())
        {
            // Of these five numbers two count as bought, 5000 among them. The ruined second file
            // leaves its own track empty and does not touch this one.
            new SaveFile<List<int>>("no_tavi_sa_da").Save([0, 1, 1, -4, 5000]);
            File.WriteAllText(FileSaveUtil.GetFullPath("sp_tavi_sa_da", true), "ruined");
        }

        using var next = new GameRun(dataFolder: _folder);
        Assert.Equal((2, true, false), (Talents.TotalPurchasedCount, Talents.IsPurchased(ETalentType.Normal, 5000), Talents.IsPurchased(ETalentType.Special, 0)));
    }

    [Fact]
    public void A_talent_pressed_within_one_frame_says_what_it_does_until_the_next_press()
    {
        using var run = ComeHome();
        Follow(run, ELobbyButtonType.Talent);
        var talent = run.Host.FindAll<NormalTalentItemView>().First(static item => item.Talent.ViewIndex == 0).ContentRTF;
        Tap(talent.ToScreen(talent.Rect.Center));
        Assert.Single(run.Host.FindAll<MiniPopupView>());
        // A press elsewhere, here at the screen's origin, closes the popup.
        Tap(default);
        Assert.Empty(run.Host.FindAll<MiniPopupView>());

        void Tap(Vector2 place)
        {
            // Press and release come before the next frame runs, so the game sees both at once and
            // must not lose the tap.
            run.Host.Pointer.Press(place);
            run.Host.Pointer.Release(place);
            run.Run(0.1);
        }
    }

    [Fact]
    public void Without_its_board_the_tab_stays_empty()
    {
        // A bare host is started instead of a GameRun, so the board is missing. Show must then
        // write one error and not throw, Hide must bear it, and the HUD must not stay blocked.
        using var host = TestHost.StartWithSamples();
        UserDataManager.Init();
        var errors = new List<string>();
        host.Log.ErrorWritten += errors.Add;
        Talents.Show((RectTransform)new SceneObject("Screen", place: new RectTransform()).Transform);
        Talents.Hide();
        Assert.Single(errors);
        Assert.False(Talents.IsBlockHud);
    }

    /// <summary>
    /// Adds up the whole table, which matches a player who has learned everything.
    /// </summary>
    private static float Sum(EAbilityType type, EAbilityValueType valueType) => DataBase.GetValuesToList<TalentItemData>(DataBase.TYPE_BY.ID)
        .Where(row => row.AbilityType == type && row.AbilityValueType == valueType).Sum(static row => row.ability_value);

    /// <summary>
    /// Sets the amount and does not add to it. It is saved at once, so a copied folder holds it
    /// too.
    /// </summary>
    private static void GiveCoins(long coins) => UserDataManager.Wallet.SetValue(ECurrencyType.Coin, coins, autoSave: true);

    private GameRun ComeHome()
    {
        // Attempts and stage are set before the lobby is entered, so that it opens for a player
        // who has come that far.
        var run = new GameRun(dataFolder: _folder);
        UserDataManager.Stage.SetTotalAttemptCount_Cheat(9);
        UserDataManager.Stage.SetStage_Cheat(3);
        GameFlowManager.Instance.EnterLobby(skipProgressReward: true);
        run.Run(1);
        // The snake at home eats coins.
        run.Match!.Player.SceneObject.SetActive(false);
        return run;
    }

    // As soon as a guide points there.
    private static void Follow(GameRun run, ELobbyButtonType type)
    {
        var tab = run.Host.FindAll<LobbyMenuButton>().First(tab => tab.Type == type);
        // Clicking before the tab is guided would skip what the test is about, so it waits up to
        // 20 seconds.
        run.RunUntil(() => tab.IsForceGuided, 20);
        tab.GetInChildren<Button>()!.Click();
        run.Run(0.5);
    }
}
