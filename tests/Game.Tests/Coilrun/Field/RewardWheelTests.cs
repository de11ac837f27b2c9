/*
 * Checks how an angle becomes a segment, then plays short matches up to the wheel and compares the
 * wallet with the outcome of the match. PlayToWheel does the playing, and its faults decide how
 * the video goes.
 */
using Coilrun.Field;
using Coilrun.UserData;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>The wheel at the end of a match, and what it makes of the coins.</summary>
public sealed class RewardWheelTests
{
    /// <summary>
    /// Six falling borders enclose five segments, numbered 0 to 4 from the highest angle down.
    /// </summary>
    private static readonly float[] Borders = [76, 50, 19, -19, -50, -76];

    /// <summary>
    /// 49.9 is just below the border at 50 and so in segment 1, and 0 lies between 19 and -19, in
    /// segment 2. Beyond the last border, -80 still gives 4.
    /// </summary>
    [Theory]
    [InlineData(76, 0)]
    [InlineData(50.1f, 0)]
    [InlineData(49.9f, 1)]
    [InlineData(0, 2)]
    [InlineData(-76, 4)]
    [InlineData(-80, 4)]
    public void The_arrow_always_points_at_a_segment(float angle, int segment) =>
        Assert.Equal(segment, MultiplierDial.FindSegment(Borders, angle));

    /// <summary>
    /// Where the video never shows, there is nothing to press, hence the null.
    /// </summary>
    [Theory]
    [InlineData("", "Finish", true)]
    [InlineData("", "Close", false)]
    [InlineData("rewarded=not-ready", null, false)]
    [InlineData("rewarded=never", null, false)]
    public void A_watched_video_multiplies_the_coins_and_a_refused_one_costs_nothing(string faults, string? pressed, bool isEarned)
    {
        using var run = PlayToWheel(faults: faults);
        var outcome = run.Match!.Outcome!;
        run.Press("BTN_RVReward");
        int multiplier = run.Host.FindAll<MultipleRVRoulette>().Single().RVMultiplyValue;
        if (pressed is not null) run.Press(pressed);
        // The gems tell that the payment has arrived. The further second would bring a second
        // payment to light.
        run.RunUntil(() => UserDataManager.Wallet.Gem > 0, 20);
        run.Run(1);
        Assert.True(multiplier > 1);
        Assert.Equal(isEarned ? outcome.Coin * multiplier : outcome.Coin, UserDataManager.Wallet.Coin);
        Assert.Equal(outcome.Gem, UserDataManager.Wallet.Gem);
    }

    [Fact]
    public void A_window_closed_during_the_video_pays_the_plain_amount_once()
    {
        string folder = Directory.CreateTempSubdirectory("wheel-").FullName;
        long earned;
        using (var run = PlayToWheel(folder))
        {
            earned = run.Match!.Outcome!.Coin;
            run.Press("BTN_RVReward");
            // Something other than the game is in front once the video shows, and the game is then
            // quit in the middle of it.
            run.RunUntil(() => run.Host.Front != run.Host, 10);
            run.Run(2);
            run.Host.Quit();
        }

        // Opens the same folder again, so this is the saved amount: paid, not multiplied and not
        // doubled.
        using (new GameRun(dataFolder: folder)) Assert.Equal(earned, UserDataManager.Wallet.Coin);
        Directory.Delete(folder, recursive: true);
    }

    private static GameRun PlayToWheel(string? folder = null, string faults = "")
    {
        var run = new GameRun(dataFolder: folder, remote: new Dictionary<string, string> { ["AB_P_T"] = "1" }, adFaults: faults);
        run.Press("BTN_TapToStart");
        run.Press("BTN_TapToContinue", 60);
        return run;
    }
}
