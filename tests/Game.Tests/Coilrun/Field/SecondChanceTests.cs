/*
 * Plays short matches up to the offer of a second life or of more time, and checks what becomes of
 * the match and the wallet. StartMatch sets the play time and the faults of the videos. A test
 * then kills the player or lets the time run out, answers the offer, and waits until the match
 * either goes on or has an Outcome. Where it matters what was saved, a second GameRun opens the
 * data folder or a copy of it.
 */
using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake;
using Coilrun.UserData;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>What a match offers instead of its end, taken, declined and gone wrong.</summary>
public sealed class SecondChanceTests
{
    private const string Revive = "BTN_Revive_AD", MoreTime = "BTN_TimeExtensionRV";

    [Fact]
    public void A_watched_video_brings_the_player_back_as_he_was()
    {
        using var run = StartMatch(playTime: 4);
        var match = run.Match!;
        match.Player.SetLevel(30);
        run.RunUntil(() => match.Progress > 0.5f, 10);
        // Read just before his death, because he may have eaten since SetLevel.
        int level = match.Player.BaseStat.Level;
        match.Player.Die(ESnakeType.Enemy, "Duke");
        run.Press("BTN_Revive_AD");
        run.Press("Finish");
        run.RunUntil(() => !match.IsPaused, 5);

        Assert.False(match.Player.IsDead);
        Assert.True(match.Player.IsInvincible);
        Assert.Equal(level, match.Player.BaseStat.Level);
        // Progress had passed 0.5 when he died, so a lower value shows that time was given back.
        Assert.True(match.Progress < 0.5f, "he gets a few seconds");
        // The protection after the revival has to wear off, or the second death would not count.
        run.RunUntil(() => !match.Player.IsInvincible, 5);
        match.Player.Die(ESnakeType.Enemy, "Duke");
        // The outcome is there at once: the second death brings no further offer.
        Assert.Equal(EGameOverReason.Fail_By_Enemy, match.Outcome?.Reason);
        Assert.Empty(run.Errors);
    }

    /// <summary>
    /// Null leaves the offer unanswered, so it has to lapse by itself. The two faults let him ask
    /// for the video without ever getting it.
    /// </summary>
    [Theory]
    [InlineData("BTN_NoThanks", "")]
    [InlineData(null, "")]
    [InlineData("BTN_Revive_AD", "rewarded=not-ready")]
    [InlineData("BTN_Revive_AD", "rewarded=never")]
    public void Without_a_video_the_match_ends_and_is_paid(string? pressed, string faults)
    {
        using var run = StartMatch(faults: faults);
        var match = run.Match!;
        match.Player.Die(ESnakeType.Enemy, "Duke");
        // Death alone doesn't end the match while the offer stands.
        Assert.Null(match.Outcome);
        if (pressed is not null) run.Press(pressed);
        run.RunUntil(() => match.Outcome is not null, 20);
        run.Press("BTN_TapToContinue");
        // This declines the video on the reward screen, so the wallet gets the plain amount.
        run.Press("BTN_NoThanks");
        run.Run(1);
        Assert.Equal(match.Outcome!.Coin, UserDataManager.Wallet.Coin);
    }

    /// <summary>Also when he has watched the video, but not gone back to the match. From then on its time runs again.</summary>
    [Theory]
    [InlineData(Revive, false, false)]
    [InlineData(Revive, true, false)]
    [InlineData(Revive, true, true)]
    [InlineData(MoreTime, false, false)]
    [InlineData(MoreTime, true, false)]
    [InlineData(MoreTime, true, true)]
    public void Whoever_ends_the_game_has_declined_and_is_paid_unless_he_plays_on(string chance, bool isWatched, bool playsOn)
    {
        var folder = Directory.CreateTempSubdirectory("chances-");
        // Holds a copy of the data as it was before quitting, as if the game had been killed
        // without a chance to save.
        string killed = Path.Combine(folder.FullName, "killed");
        long coins;
        using (var run = StartMatch(playTime: 2, folder: Path.Combine(folder.FullName, "closed")))
        {
            var match = run.Match!;
            // The other offer needs no help: it comes when the two seconds of play are over.
            if (chance == Revive) match.Player.Die(ESnakeType.Enemy, "Duke");
            run.RunUntil(() => run.IsShown(chance), 10);
            if (isWatched) run.Press(chance);
            if (isWatched) run.RunUntil(() => run.IsShown("Finish"), 20);
            if (playsOn) run.Press("Finish");
            if (playsOn) run.RunUntil(() => !match.IsPaused, 5);
            // Must come before Quit, or the copy would also hold what is saved on an orderly exit.
            run.CopyData(killed);
            run.Host.Quit();
            // Whoever plays on has no outcome yet, which counts as 0 coins.
            coins = match.Outcome?.Coin ?? 0;
            // Compares two things at once: there are coins exactly if he doesn't play on, and the
            // wallet holds just that amount. For one who plays on, both sides are (false, 0).
            Assert.Equal((!playsOn, coins), (coins > 0, UserDataManager.Wallet.Coin));
        }

        // Starting on the copy must by itself lead to the same wallet as the orderly exit, since
        // nothing is pressed or run here.
        using (new GameRun(dataFolder: killed)) Assert.Equal(coins, UserDataManager.Wallet.Coin);
        folder.Delete(recursive: true);
    }

    /// <summary>Whoever has passed the boss by it needs no more time, and no kill takes his victory away.</summary>
    [Fact]
    public void What_is_in_the_mouth_counts_before_more_time_is_offered()
    {
        var folder = Directory.CreateTempSubdirectory("chances-");
        string killed = Path.Combine(folder.FullName, "killed");
        using (var run = StartMatch(playTime: 2, folder: Path.Combine(folder.FullName, "data")))
        {
            var player = run.Match!.Player;
            // Feeds him until the time is up. The boss is kept 3 levels ahead of what he has
            // swallowed so far, so only the flesh still in his mouth can carry him past it.
            run.RunUntil(
                () =>
                {
                    // One a frame, and each takes several.
                    ((Flesh)FieldItemPool.Instance.Get(EFieldItemType.Flesh)!).Init(player.HeadPosition, Vector3.One, null);
                    player.ActiveInvincible();
                    run.SetBossLevel(player.BaseStat.Level + 3);
                    return run.Match.Progress >= 1;
                },
                10);
            // Leaves time to swallow the rest, and for an offer to appear if one were wrongly
            // made.
            run.Run(0.5);
            Assert.False(run.IsShown(MoreTime));
            run.CopyData(killed);
        }

        // The copy was made without quitting, so the step to stage 2 must have been saved as soon
        // as he had won.
        using (new GameRun(dataFolder: killed)) Assert.Equal(2, UserDataManager.Stage.StageNumber);
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_video_that_is_still_on_its_way_doesn_t_cost_the_second_life()
    {
        // The slow loading keeps the first video on its way while he dies and asks for another.
        using var run = StartMatch(faults: "load=60");
        var match = run.Match!;
        // Stays null until the first request is answered, whether earned or not.
        bool? isBoosted = null;
        AdsHelper.RewardedVideo.Show(ERewardedPlacement.Boost_Speed, isEarned => isBoosted = isEarned);
        match.Player.Die(ESnakeType.Enemy, "Duke");
        run.Press("BTN_Revive_AD");
        // Asking for the life must not settle the earlier request, and the match has to wait for
        // both.
        Assert.Null(isBoosted);
        Assert.True(match.IsPaused);
        // The earlier request is answered first; only then may the video for the life show.
        run.RunUntil(() => isBoosted is not null, 10);
        run.Run(0.1);
        Assert.True(AdsHelper.RewardedVideo.IsShowing, "now comes the one for the life");
        Assert.Null(match.Outcome);
    }

    [Fact]
    public void Extra_time_goes_on_where_the_match_stood_still()
    {
        using var run = StartMatch(playTime: 3);
        var match = run.Match!;
        var rivals = run.Host.FindAll<EnemySnake>();
        run.RunUntil(() => match.Progress > 0.9f, 10);
        // Killed shortly before the time runs out, so that they are still dead when the match
        // stops and must be so when it goes on.
        rivals[0].Die(ESnakeType.Player, "");
        rivals[1].Die(ESnakeType.Player, "");
        // Gives him running boosts to take through the pause, which have to wear off afterwards.
        match.Player.OnGetBoostItem(EFieldItemType.Shield);
        match.Player.OnGetBoostItem(EFieldItemType.Magnet);
        run.Press("BTN_TimeExtensionRV");
        Assert.True(match.IsPaused);
        run.Press("Finish");
        run.RunUntil(() => !match.IsPaused, 5);

        Assert.All(rivals.Take(2), rival => Assert.True(rival.IsDead && !rival.SceneObject.ActiveSelf));
        // A head that has moved after a second proves that the match really runs again and is not
        // merely unpaused.
        var place = match.Player.HeadPosition;
        run.Run(1);
        Assert.NotEqual(place, match.Player.HeadPosition);
        // Shows that the protection still ends after the pause.
        run.RunUntil(() => !match.Player.IsInvincible, 15);
        // Once more the time runs out: there is no second offer.
        run.RunUntil(() => match.Outcome is not null, 60);
        Assert.Equal(EGameOverReason.Fail_By_Boss, match.Outcome!.Reason);
        Assert.Empty(run.Errors);
    }

    /// <summary>
    /// Three ways to go without: declining, not answering, and closing the video early.
    /// </summary>
    [Theory]
    [InlineData("BTN_NoThanks", "")]
    [InlineData(null, "")]
    [InlineData("BTN_TimeExtensionRV", "rewarded=closed")]
    public void Without_more_time_the_duel_begins(string? pressed, string faults)
    {
        using var run = StartMatch(playTime: 1, faults: faults);
        var match = run.Match!;
        run.RunUntil(() => run.IsShown("BTN_TimeExtensionRV"), 10);
        if (pressed is not null) run.Press(pressed);
        // Nobody raises his level here, so the duel with the boss ends in defeat.
        run.RunUntil(() => match.Outcome is not null, 40);
        Assert.Equal(EGameOverReason.Fail_By_Boss, match.Outcome!.Reason);
    }

    [Fact]
    public void The_diary_counts_the_chances_that_were_taken()
    {
        string folder = Directory.CreateTempSubdirectory("chances-").FullName;
        using (var run = StartMatch(playTime: 4, folder: folder))
        {
            var match = run.Match!;
            match.Player.Die(ESnakeType.Enemy, "Duke");
            run.Press("BTN_Revive_AD");
            run.Press("Finish");
            // He is protected only while the match runs, and has to last until the second offer
            // appears.
            run.RunUntil(
                () =>
                {
                    // Nobody may eat him before.
                    if (!match.IsPaused) match.Player.ActiveInvincible();
                    return run.IsShown("BTN_TimeExtensionRV");
                },
                30);
            run.Press("BTN_TimeExtensionRV");
            run.Press("Finish");
            run.RunUntil(() => !match.Player.IsInvincible, 10);
            // The life has been used up, so this death leads straight to the end of the match.
            match.Player.Die(ESnakeType.Enemy, "Duke");
            run.Press("BTN_TapToContinue");
            run.Press("BTN_NoThanks");
            run.Run(1);
        }

        // Read after the run is disposed of, when the diary is complete.
        var lines = Diary.Read(folder);
        // Single also checks that the line was written just once.
        Assert.Equal(1, lines.Single(static line => line.Name == "Revive_End").Number("ReviveCount"));
        var end = lines.Single(static line => line.Name == "Stage_End");
        // One life, gained by a video, and one extension, so each of the three is 1.
        Assert.Equal((1, 1, 1), (end.Number("ReviveCount"), end.Number("RVReviveCount"), end.Number("RVExtraTimeCount")));
        Directory.Delete(folder, recursive: true);
    }

    // All offers are there from the first match on.
    private static GameRun StartMatch(int playTime = 60, string faults = "", string? folder = null)
    {
        // The play time travels as text among the remote values. A short one brings the end of the
        // match within reach of a test, while the default of 60 leaves room to die first.
        var run = new GameRun(
            dataFolder: folder,
            remote: new Dictionary<string, string> { ["AB_P_T"] = $"{playTime}", ["T_E_POPUP_COUNT"] = "0" },
            adFaults: faults);
        run.Press("BTN_TapToStart");
        run.Run(0.2);
        return run;
    }
}
