/*
 * Checks that rewards are paid once and in full, whether the player takes them, closes the window,
 * or has no screen to see them on. Most tests open a reward view through the singleton manager,
 * press through its screens, and compare the wallet, the owned skins and the number of finished
 * callbacks in _done. Tests about restarts open several runs on the same _folder, where rewards
 * not yet taken are saved, and let ShowPending bring them up again.
 */
using System.Runtime.CompilerServices;
using Coilrun.GlobalReward;
using Coilrun.SkinShop;
using Coilrun.SkinSlot;
using Coilrun.UserData;
using Coilrun.Util;
using Engine.UI;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.UI;
using Players;

namespace Game.Tests.Coilrun.GlobalReward;

public sealed class GlobalRewardManagerTests : IDisposable
{
    private const string Claim = "BTN_Close";

    private static readonly SourceInfo Source = new(ECurrencySource.Mission);

    private readonly string _folder = Directory.CreateTempSubdirectory("rewards-").FullName;
    /// <summary>
    /// Counts across all runs of one test, since the callback belongs to the test and not to a run.
    /// </summary>
    private int _done;

    private static GlobalRewardManager Rewards => GlobalRewardManager.Instance;

    [Fact]
    public void Equal_rewards_are_shown_as_one_and_all_are_paid_when_the_player_takes_them()
    {
        using var run = new GameRun();
        var (coin, gem) = (UserDataManager.Wallet.Coin, UserDataManager.Wallet.Gem);
        Rewards.ShowBoxOpenView(ERewardBoxType.Gold, [Coins(100), Gems(3), Coins(100), Coins(50)], Source, Done);
        run.RunUntil(() => run.IsShown(Claim), 10);
        // Three coin rewards of 100, 100 and 50 become one cell of 250, in the place of the first,
        // with the gems after it. The wallet and the callback must wait until the player presses
        // the button.
        Assert.Equal(["x250", "x3"], Shown(run));
        Assert.Equal((coin, gem, 0), (UserDataManager.Wallet.Coin, UserDataManager.Wallet.Gem, _done));

        run.Press(Claim);

        Assert.Equal((coin + 250, gem + 3, 1), (UserDataManager.Wallet.Coin, UserDataManager.Wallet.Gem, _done));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Each_skin_that_is_drawn_is_another_one_and_seen_by_itself()
    {
        using var run = new GameRun();
        int owned = SkinShopManager.Instance.HasSkinCount;
        // Two rewards of the same kind are used on purpose: both could draw the same skin, but the
        // owned count has to rise by one for each. Unlike coins they are not merged, as each gets
        // its own screen.
        EGlobalRewardType[] drawn = [EGlobalRewardType.RandomSkin_Rare, EGlobalRewardType.RandomSkin_Rare, EGlobalRewardType.Skin_Slot];
        Rewards.ShowRewardView([.. drawn.Select(static type => GlobalRewardInst.CreateCommonReward(type, 1))], Source, Done);
        run.Press(Claim);
        for (int seen = 0; seen < drawn.Length; seen++)
        {
            // At the start of each round only the skins already seen are owned, and the callback
            // has not run. It may run only after the last skin is dismissed.
            Assert.Equal((owned + seen, 0), (SkinShopManager.Instance.HasSkinCount, _done));
            // A slot reward first lets a card be selected and claimed, and only then shows the
            // skin like the other two.
            if (drawn[seen] == EGlobalRewardType.Skin_Slot)
            {
                run.RunUntil(() => run.Host.FindAll<SkinSlotPanel>().Exists(static card => card.IsSelected), 10);
                run.Press("BTN_Claim");
            }

            // The skin screen can end with either button, so whichever appears is pressed. Both
            // count as taking the skin.
            run.RunUntil(() => run.IsShown("BTN_Equip") || run.IsShown("BTN_TapToClaim"), 10);
            run.Press(run.IsShown("BTN_Equip") ? "BTN_Equip" : "BTN_TapToClaim");
        }

        Assert.Equal((owned + drawn.Length, 1), (SkinShopManager.Instance.HasSkinCount, _done));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void What_the_player_had_no_time_to_take_comes_again_with_the_next_start()
    {
        long coin;
        using (var run = new GameRun(dataFolder: _folder))
        {
            coin = UserDataManager.Wallet.Coin;
            // Of the three views only this one is remembered for the next start. The view with a
            // callback for each reward and the one that ignores its rewards pay nothing later, so
            // neither 1000 turns up in the second run.
            Rewards.ShowBoxOpenView(ERewardBoxType.Mega, [Coins(70), Gems(3)], Source);
            Rewards.ShowRewardView([Coins(1000)], Source, onGetEachReward: static () => { });
            Rewards.ShowRewardView([Coins(1000)], Source, ignoreReward: true);
        }

        using (var run = new GameRun(dataFolder: _folder))
        {
            Rewards.ShowPending(Done);
            run.RunUntil(() => run.IsShown(Claim), 10);
            Assert.Equal(["x70", "x3"], Shown(run));
            Assert.Equal(0, _done);
            run.Press(Claim);
            Assert.Equal((coin + 70, 1), (UserDataManager.Wallet.Coin, _done));
        }

        using (new GameRun(dataFolder: _folder))
        {
            Rewards.ShowPending(Done);
            // With nothing left to show, ShowPending calls back at once, without a frame being
            // run, and pays nothing a second time.
            Assert.Equal((coin + 70, 2), (UserDataManager.Wallet.Coin, _done));
        }
    }

    [Fact]
    public void Who_closes_the_window_at_a_skin_has_it_and_all_that_came_with_it_once()
    {
        long coin;
        int owned;
        using (var run = new GameRun(dataFolder: _folder))
        {
            (coin, owned) = (UserDataManager.Wallet.Coin, SkinShopManager.Instance.HasSkinCount);
            Rewards.ShowRewardView([GlobalRewardInst.CreateCommonReward(EGlobalRewardType.RandomSkin_Rare, 1), Coins(70)], Source, Done);
            run.Press(Claim);
            run.RunUntil(() => run.IsShown("BTN_Equip"), 10);
            run.Host.Quit();
        }

        using var next = new GameRun(dataFolder: _folder);
        Rewards.ShowPending(Done);
        // The game was closed while the skin was on show, before its button was pressed. The skin
        // and the 70 coins are nevertheless there after the restart, once each. One of the two
        // callbacks comes from the first run and the other from ShowPending, which finds nothing
        // owed.
        Assert.Equal((coin + 70, owned + 1, 2), (UserDataManager.Wallet.Coin, SkinShopManager.Instance.HasSkinCount, _done));
    }

    /// <summary>The snake collects coins at home before rewards that are owed get their turn.</summary>
    [Fact]
    public void Coins_from_home_pay_no_reward_that_an_older_version_was_about_to_grant()
    {
        using (new GameRun(dataFolder: _folder))
        {
            // Before holds the coin total at the moment a grant began, and a higher total at the
            // next start would mean that the grant had gone through. Here nothing was paid, so the
            // 70 coins are still owed.
            var owed = new OwedReward { Source = Source, Rewards = [Coins(70)], Before = UserDataManager.Wallet.Total_Coin_Get };
            new SaveFile<List<OwedReward>>("global_reward_owed", ESaveStyle.Plain).Save([owed]);
        }

        using var run = new GameRun(dataFolder: _folder);
        // Raises the coin total above the saved Before ahead of ShowPending. A comparison made
        // only then would take this one coin for the reward and drop the 70.
        UserDataManager.Wallet.UpdateCoin(1, new SourceInfo(ECurrencySource.LobbyCoin));
        Rewards.ShowPending(Done);
        run.RunUntil(() => run.IsShown(Claim), 10);
        Assert.Equal(["x70"], Shown(run));
    }

    /// <summary>Without any of its screens everything is paid in order, and whoever waits is called once.</summary>
    [Fact]
    public void Nothing_that_is_missing_keeps_a_reward_or_the_game()
    {
        // This host has the sample content but no game screens, so every call below has to finish
        // by itself and at once.
        using var host = TestHost.StartWithSamples();
        UserDataManager.Init();
        var paid = new List<string>();
        // The events report the new balance and not the difference, which is why 5 coins after 100
        // appear as 105.
        UserDataManager.Wallet.OnChangedCoinEvent += coins => paid.Add($"{coins} coins");
        UserDataManager.Wallet.OnChangedGemEvent += gems => paid.Add($"{gems} gems");

        Rewards.ShowRewardView([Gems(3), Coins(100), GlobalRewardInst.CreateEventPassReward()], Source, () => paid.Add("done"));
        Rewards.ShowBoxOpenView(ERewardBoxType.Big, [Coins(5)], Source, () => paid.Add("done"), () => paid.Add("next"));
        Rewards.ShowRewardView([Coins(1000)], Source, () => paid.Add("done"), ignoreReward: true);
        Rewards.ShowBoxOpenView(ERewardBoxType.Big, globalBoxID: -1, Source, () => paid.Add("done"));
        Rewards.ShowPending(() => paid.Add("done"));
        // The first call gives the gems, the coins and its done. The box calls next before it
        // pays, then done. The ignored reward, the unknown box id and the empty pending list add
        // one done each without any payment.
        Assert.Equal(["3 gems", "100 coins", "done", "next", "105 coins", "done", "done", "done", "done"], paid);

        // These two never had anything to give.
        Rewards.ShowRewardView([], Source, () => paid.Add("empty"));
        Rewards.ShowBoxOpenView(ERewardBoxType.Unknown, [Coins(5)], Source, () => paid.Add("unknown"));
        // The last entry is still the old done, so neither call has run its callback or paid its 5
        // coins. A caller must not rely on being called back for an empty list or an unknown box
        // type.
        Assert.Equal("done", paid[^1]);
    }

    [Fact]
    public void A_bubble_that_left_with_its_view_leaves_nothing_of_it_in_memory()
    {
        using var run = new GameRun();
        var view = ShowBubble();
        // Lets the destruction take its course before the collector runs. If the manager or the
        // bubble still held the view, the weak reference would stay alive.
        run.Run(1);
        GC.Collect();
        Assert.False(view.IsAlive);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    // Apart, so that no local variable of the test keeps it.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference ShowBubble()
    {
        var view = TemporaryViewHelper.CreateDimdView()!;
        var place = (RectTransform)view.Transform;
        // The view itself serves as the place of the bubble, so a bubble that outlived it would
        // keep a reference to it.
        Rewards.ShowInfoPopup([Coins(5)], place, place);
        view.SceneObject.Destroy();
        return new WeakReference(view);
    }

    private static GlobalRewardInst Coins(long amount) => GlobalRewardInst.CreateCommonReward(EGlobalRewardType.Coin_Fixed, amount);

    private static GlobalRewardInst Gems(long amount) => GlobalRewardInst.CreateCommonReward(EGlobalRewardType.Gem, amount);

    private static string[] Shown(GameRun run) => [.. run.Host.FindAll<RewardCell>().Select(static cell => cell.Amount)];

    private void Done() => _done++;
}
