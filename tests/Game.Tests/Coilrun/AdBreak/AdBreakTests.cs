/*
 * Plays matches in a simulated game up to their ad break, leaves the break in different ways and
 * checks that play resumes with the right reward. Open starts a run with a chosen break type, ad
 * faults and match length, and PlayToBreak brings that run to the paused break view. The tests
 * then press buttons by name and let simulated time pass. Managers are reached through static
 * instances, so they are read while the run is still open.
 */
using Coilrun;
using Coilrun.Field;
using Coilrun.Shop;
using Coilrun.UserData;
using Ostrel.Ads.Intervals;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.AdBreak;

/// <summary>Real matches that are interrupted. Whatever becomes of the video, they go on.</summary>
public sealed class AdBreakTests
{
    private const int BreakSecond = 7;

    [Theory]
    [InlineData("1", "BTN_LevelUP", "", "Finish", true)]
    [InlineData("1", "BTN_LevelUP", "", "Close", false)]
    [InlineData("1", "BTN_LevelUP", "rewarded=not-ready", null, false)]
    [InlineData("1", "BTN_LevelUP", "rewarded=fails", null, false)]
    [InlineData("1", "BTN_LevelUP", "rewarded=closed", null, false)]
    [InlineData("1", "BTN_LevelUP", "rewarded=never", null, false)]
    [InlineData("2", "BTN_BoostUpgradeRV", "", "Finish", true)]
    [InlineData("2", "BTN_BoostUpgradeRV", "rewarded=never", null, false)]
    public void A_match_goes_on_whatever_becomes_of_the_video(
        string type, string videoButton, string faults, string? pressedOnCard, bool isEarned)
    {
        using var run = Open(type, faults);
        var match = PlayToBreak(run);
        int level = match.Player.BaseStat.Level;
        float progress = match.Progress;
        // Level and progress are taken before this press, so that whatever changes afterwards
        // comes from the video or from resumed play.
        run.Press(videoButton);
        // With no card to press, the video has 16 seconds to fail or to be given up.
        if (pressedOnCard is null) run.Run(16);
        else run.Press(pressedOnCard);
        run.Run(0.5);
        // An earned reward resumes the match by itself. Otherwise the break stays open and the
        // player has to leave it with BTN_Continue.
        if (!isEarned)
        {
            Assert.True(match.IsPaused);
            run.Press("BTN_Continue");
        }

        Assert.False(match.IsPaused);
        // The exact number depends on the level reached by then, so the check asks for at least 5,
        // the smallest share a video gives.
        Assert.Equal(isEarned, match.Player.BaseStat.Level >= level + 5);
        run.Run(1);
        Assert.True(match.Progress > progress);
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData("")]
    [InlineData("interstitial=never")]
    public void A_match_goes_on_after_an_ad_that_nobody_asked_for(string faults)
    {
        // The ad interval has to run out before the match starts, or leaving the break would bring
        // no ad. The last assertion then shows that the interval began anew, also in the faulty
        // case.
        using var run = Open("1", faults);
        while (!DynamicIntervalManager.Instance.IsIntervalOver) run.Host.Step(0.25);
        var match = PlayToBreak(run);
        run.Press("BTN_Continue");
        Assert.True(match.IsPaused);
        run.Run(15);
        Assert.False(match.IsPaused);
        Assert.False(DynamicIntervalManager.Instance.IsIntervalOver);
    }

    [Fact]
    public void Coins_of_half_time_are_paid_once_and_the_level_stays()
    {
        using var run = Open("1", "");
        // With the same reward and weight in every row, the result does not depend on which one is
        // drawn.
        foreach (var row in DataBase.GetValues<HalfTimeRewardData>(DataBase.TYPE_BY.ID))
            (row.reward_type, row.reward_value, row.weight) = ((int)EHalfTimeRewardType.Coin_Fixed, 123, 1);
        long coins = UserDataManager.Wallet.Coin;
        var match = PlayToBreak(run);
        // With what was in his mouth when the break came.
        int level = match.Player.BaseStat.Level;
        run.Press("BTN_Continue");
        Assert.Equal(coins + 123, UserDataManager.Wallet.Coin);
        Assert.Equal(level, match.Player.BaseStat.Level);
    }

    [Fact]
    public void What_is_bought_in_a_break_is_reported_as_bought_there()
    {
        string folder = Directory.CreateTempSubdirectory("break-").FullName;
        // The run is disposed before the diary is read, and the folder is the test's own, so it
        // outlives the run and is deleted at the end.
        using (var run = Open("1", "", dataFolder: folder))
        {
            PlayToBreak(run);
            run.Press("BTN_NoADS");
            var shop = ShopManager.Instance;
            shop.PurchaseIap(null, shop.GetIapPackage(EProductName.gem1)!, null);
        }

        var purchase = Diary.Read(folder).Single(static line => line.Name == "Purchase" && line.Values.ContainsKey("ProductName"));
        Assert.Equal("IngameAdbreak", purchase.Values["Source"]);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_match_that_ends_during_a_weapon_leaves_the_camera_as_it_was()
    {
        // The match lasts 12 seconds with its break set at 7, so it is over soon after the weapon
        // has widened the view.
        using var run = Open("2", "", playTime: BreakSecond + 5);
        var camera = CameraManager.Instance;
        PlayToBreak(run);
        run.Press("BTN_Continue");
        run.RunUntil(() => camera.TargetOrthographicSize_Plus > 0, 5);
        // The player has to survive to the end, because the match must finish by time while the
        // weapon is at work.
        run.Match!.Player.ActiveInvincible();
        run.RunUntil(() => run.Match.Progress >= 1, 10);
        run.Run(0.1);
        Assert.Equal(0, camera.TargetOrthographicSize_Plus);
    }

    private static GameRun Open(string type, string faults, int playTime = 60, string? dataFolder = null)
    {
        var run = new GameRun(
            dataFolder: dataFolder,
            remote: new Dictionary<string, string>
            {
                ["ADBREAK_TYPE_V2"] = type, ["ADBREAK_ATTEMPT_V2"] = "0", ["AB_BC_RV"] = "0", ["AB_P_T"] = $"{playTime}",
                ["IS_ATTEMPT"] = "0", ["IS_START_LV"] = "0",
            },
            adFaults: faults);
        // Each stage gets the same single break time, so it does not matter which one the run
        // plays.
        foreach (var stage in DataBase.GetValues<StageData>(DataBase.TYPE_BY.ID)) stage.adbreak_intervals = $"{BreakSecond}";
        return run;
    }

    /// <summary>
    /// Starts the match and returns it paused with the break view on screen. The polled condition
    /// also acts: it renews the invincibility for as long as the match runs.
    /// </summary>
    private static FieldManager PlayToBreak(GameRun run)
    {
        run.Press("BTN_TapToStart");
        var match = run.Match!;
        run.RunUntil(
            () =>
            {
                // Nobody may eat him before.
                if (!match.IsPaused) match.Player.ActiveInvincible();
                return run.IsShown("BTN_Continue");
            },
            BreakSecond + 20);
        Assert.True(match.IsPaused);
        return match;
    }
}
