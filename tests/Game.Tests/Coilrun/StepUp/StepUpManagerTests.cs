/*
 * Plays the step-up ladder through a whole GameRun: gifts, videos, the large gift, the end of the
 * day, and a game that ends halfway. Open starts a run on _folder, lays a ladder of known rows
 * through AddRows, puts the player at its stage and shows it. The tests then press buttons by name
 * and wait with RunUntil, since videos and views take game time. A second GameRun on the same or a
 * copied folder shows what was really saved.
 */
using Coilrun.GlobalReward;
using Coilrun.SkinShop;
using Coilrun.StepUp;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.StepUp;

public sealed class StepUpManagerTests : IDisposable
{
    /// <summary>
    /// AddRows gives its rows this stage and Open puts the player at Far - 1, so the ladder drawn
    /// is the one from the test and not one from the game's own tables.
    /// </summary>
    private const int Far = 1_000_000;
    private const int Coins = (int)EStepUpRewardType.Coin_Fixed;
    private const int Gems = (int)EStepUpRewardType.Gem;
    private const int Skin = (int)EStepUpRewardType.RandomSkin_Rare;
    private const int Speed = (int)EStepUpRewardType.Upgrade_Speed;
    private const int Box = (int)EStepUpRewardType.MegaBox;

    private readonly string _folder = Directory.CreateTempSubdirectory("ladder-").FullName;

    private static StepUpManager Ladder => StepUpManager.Instance;

    private static WalletModel Wallet => UserDataManager.Wallet;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_first_gift_is_free_and_each_further_one_costs_a_video()
    {
        using var run = Open(Box, Coins, Gems, Speed);
        run.Press("Step1/BTN_Get");
        // The coins are there right after the press, without a video, and the guide is done with
        // it. The gems still stand at 0, so the next step has not been paid early.
        Assert.Equal((7, 0, true), (Wallet.Coin, Wallet.Gem, Ladder.GuideDone));
        run.Run(4); // the snake climbs

        run.Press("Step2/BTN_Get");
        run.Press("Finish");
        // The prize comes some time after the video is finished, so the test waits for it instead
        // of reading the wallet at once.
        run.RunUntil(() => Wallet.Gem == 7, 5);
        run.Run(4);

        run.Press("Step3/BTN_Get");
        run.Press("Finish");
        run.RunUntil(() => UserDataManager.Upgrade.Speed == 7, 5);
        run.RunUntil(() => run.Host.FindAll<SimpleNotifyView>() is [var notice] && Says(notice, "Speed Upgrade +7!"), 5);
        run.RunUntil(() => Says(run.Host.FindAll<MainStepUpPanel>()[0], "3/"), 5);
        Assert.Empty(run.Errors);
    }

    /// <summary>
    /// In the first case the player closes the video early, in the second it fails and there is no
    /// card to press. Neither may pay, and neither may use up the step.
    /// </summary>
    [Theory]
    [InlineData("", "Close")]
    [InlineData("rewarded=fails", null)]
    public void A_gift_waits_on_for_who_saw_no_video(string faults, string? pressedOnCard)
    {
        using var run = Open(faults, Box, Gems);
        // Without the onboarding the first step costs a video too, which this test needs. The
        // ladder is opened again so that it shows this.
        Ladder.SkipOnboardingForCheat();
        Reopen();
        for (int tries = 0; tries < 2; tries++)
        {
            run.Press("Step1/BTN_Get");
            if (pressedOnCard is not null) run.Press(pressedOnCard);
            // A press while the video is busy or a TouchBlocker lies over the screen would not be
            // a fair second try.
            run.RunUntil(() => !AdsHelper.RewardedVideo.IsBusy && run.Host.FindAll<TouchBlocker>().Count == 0, 20);
            run.Run(2);
        }

        Assert.Equal(0, Wallet.Gem);
        // Where videos fail there is none to finish, so only the closed one can go on to show that
        // the step still pays.
        if (pressedOnCard is null) return;
        run.Press("Step1/BTN_Get");
        run.Press("Finish");
        run.RunUntil(() => Wallet.Gem == 7, 5);
    }

    /// <summary>However the game ends between the video and the prize: one video, one prize.</summary>
    [Theory]
    [InlineData(Coins, false)]
    [InlineData(Skin, false)]
    [InlineData(Skin, true)]
    [InlineData(Box, false)]
    [InlineData(Box, true)]
    public void Who_watched_has_his_gift_once_though_the_game_ends(int gift, bool isKilled)
    {
        int owned;
        long coins;
        using (var run = Open(Box, gift, Coins))
        {
            Ladder.SkipOnboardingForCheat();
            Reopen();
            (owned, coins) = (SkinShopManager.Instance.HasSkinCount, Wallet.Coin);
            run.Press("Step1/BTN_Get");
            run.Press("Finish");
            run.RunUntil(() => !AdsHelper.RewardedVideo.IsBusy, 10);
            // The video is over but its prize may still be on the way, and this is where the game
            // ends.
            run.Run(0.2);
            // Further stages would pay at the next start.
            UserDataManager.Stage.SetStage_Cheat(0);
            // A killed game gets no Quit, so it must live with what was saved up to here.
            if (!isKilled) run.Host.Quit();
        }

        using var next = new GameRun(dataFolder: _folder);
        // The ladder's rows must be laid again for the new run, before the pending prize and the
        // ladder ask for them.
        AddRows(Box, gift, Coins);
        bool isOver = false;
        GlobalRewardManager.Instance.ShowPending(() => isOver = true);
        while (!isOver)
        {
            // Prizes open different views. One shown button is pressed per half second until the
            // callback reports that nothing is pending.
            foreach (string button in new[] { "BTN_TapToClaim", "BTN_Equip", "BTN_Close" }.Where(next.IsShown).Take(1)) next.Press(button);
            next.Run(0.5);
        }

        // A skin must come exactly once, while the other gifts are known by a richer wallet.
        if (gift == Skin) Assert.Equal(owned + 1, SkinShopManager.Instance.HasSkinCount);
        else Assert.True(Wallet.Coin > coins);
        // Taken after the pending prize, so that opening the ladder below is seen to pay nothing
        // more.
        long paid = Wallet.Coin;
        Ladder.Show();
        next.Run(1);
        // That step is taken.
        Assert.False(next.IsShown("Step1/BTN_Get"));
        Assert.Equal(paid, Wallet.Coin);
    }

    [Fact]
    public void A_step_stays_open_until_its_coins_are_saved()
    {
        string killed = Path.Combine(_folder, "killed");
        using (var run = Open(Box, Coins))
        {
            // Copies the saved data at the very moment the coins change, as if the game were
            // killed there. The copy must hold neither the coins nor the taken step. Were the step
            // saved first, a kill in between would cost the player the gift.
            Wallet.OnChangedCoinEvent += _ => run.CopyData(killed);
            run.Press("Step1/BTN_Get");
        }

        using var next = new GameRun(dataFolder: killed);
        Assert.Equal((0, 0, false), (Wallet.Coin, Ladder.SubStepUpProgression, Ladder.GuideDone));
    }

    [Fact]
    public void The_large_gift_counts_steps_and_videos_from_elsewhere_and_begins_anew_when_taken()
    {
        using var run = Open(Skin, Coins);
        int owned = SkinShopManager.Instance.HasSkinCount;
        run.Press("Step1/BTN_Get");
        Ladder.Hide();
        // The step taken above counts as one, so rv_count - 1 videos are left. Were rv_count 5,
        // four videos from another placement would fill it.
        for (int videos = StepUpRewardConfig.GetData(EStepUpRewardType.RandomSkin_Rare)!.rv_count - 1; videos > 0; videos--)
        {
            AdsHelper.RewardedVideo.Show(ERewardedPlacement.Boost_Coins, static _ => { });
            run.Press("Finish");
            run.RunUntil(static () => !AdsHelper.RewardedVideo.IsBusy, 10);
        }

        Ladder.Show();
        run.Press("GO_ReadyGet/BTN_Get");
        run.RunUntil(() => run.IsShown("BTN_Equip"), 10);
        run.Press("BTN_Equip");

        Assert.Equal(owned + 1, SkinShopManager.Instance.HasSkinCount);
        // Taking the large gift sets the count back to 0, and its button goes away.
        run.RunUntil(() => Says(run.Host.FindAll<MainStepUpPanel>()[0], "0/"), 5);
        Assert.False(run.IsShown("GO_ReadyGet/BTN_Get"));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void When_its_day_is_over_an_open_ladder_gives_way_to_the_next_one_once()
    {
        // The run starts 20 seconds before midnight. Five seconds later the ladder is still the
        // old one with its step taken, and 30 more carry it into the next day.
        using var run = Open("", new DateTime(2026, 6, 1, 23, 59, 40, DateTimeKind.Utc), Box, Coins);
        run.Press("Step1/BTN_Get");
        run.Run(5);
        int visits = UserDataManager.Analytics.Stepup_DailyVisitCount;
        Assert.False(run.IsShown("Step1/BTN_Get"));

        run.Run(30);

        Assert.True(run.IsShown("Step1/BTN_Get"));
        // The new ladder must replace the open view, not lie on top of it.
        Assert.Single(run.Host.FindAll<StepUpView>());
        // Midnight came between, and with it another day of visits.
        Assert.InRange(UserDataManager.Analytics.Stepup_DailyVisitCount, 1, visits + 1);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Every_gift_may_be_the_large_one_which_opens()
    {
        using var run = new GameRun();
        foreach (var type in Enum.GetValues<EStepUpRewardType>().Where(static type => type != EStepUpRewardType.Unknown))
        {
            var panel = ObjectUtil.OpenView<MainStepUpPanel>("StepUp/MainStepUpPanel")!;
            bool isTaken = false;
            panel.Init(new StepUpPanelContext(new StepUpRewardInst(1, type, 1, 1, 1), (_, _, _) => isTaken = true, null, null));
            panel.Refresh(EStepUpPanelState.Ready, null);
            Assert.NotNull(panel.SceneObject.GetInChildren<StepUpIcon_Box>());
            run.Press("GO_ReadyGet/BTN_Get");
            run.RunUntil(() => isTaken, 5);
            // Buttons are pressed by name, so this panel has to go before the next one brings a
            // button of the same name.
            panel.SceneObject.Destroy();
        }

        Assert.Empty(run.Errors);
    }

    /// <summary>
    /// Only texts that are active count, so words left in a hidden part of the view do not pass for
    /// shown ones.
    /// </summary>
    private static bool Says(Component view, string words) =>
        view.SceneObject.GetAllInChildren<Text>().Any(text => text.IsActiveAndEnabled && text.Value.Contains(words, StringComparison.Ordinal));

    private static void Reopen()
    {
        Ladder.Hide();
        Ladder.Show();
    }

    private GameRun Open(int main, params int[] steps) => Open("", main, steps);

    private GameRun Open(string faults, int main, params int[] steps) => Open(faults, null, main, steps);

    /// <summary>
    /// The order matters: rows and stage must be set before Show, which draws the ladder from them.
    /// </summary>
    private GameRun Open(string faults, DateTime? start, int main, params int[] steps)
    {
        var run = new GameRun(dataFolder: _folder, adFaults: faults, start: start);
        AddRows(main, steps);
        UserDataManager.Stage.SetStage_Cheat(Far - 1);
        // The snake at home eats coins too.
        run.Match!.Player.SceneObject.SetActive(false);
        Ladder.Show();
        return run;
    }

    /// <summary>A ladder for whoever is further than any player: 7 of everything.</summary>
    private static void AddRows(int main, params int[] steps)
    {
        // Open(Box, Coins, Gems) gives steps with ids 1000000 and 1000001 and orders 1 and 2, both
        // in group 1000000. Least and most are both 7, so no amount is left to chance.
        DataBase.Parse<SubStepUpRewardData>("[{\"id\":\"\"}" + string.Concat(steps.Select((type, i) =>
            $",{{\"id\":{Far + i},\"sub_reward_group\":{Far},\"order\":{i + 1},\"reward_type\":{type},\"reward_value_min\":7,\"reward_value_max\":7,\"ct_group\":1}}")) + "]");
        // Matches the ct_group of the rows above.
        SubStepUpRewardData.SetUserGroup(1);
        DataBase.Parse<StepUpRewardData>(
            $"[{{\"id\":\"\"}},{{\"id\":{Far},\"stage\":{Far},\"prob\":1,\"main_reward_type\":{main},\"sub_reward_group\":{Far}}}]");
    }
}
