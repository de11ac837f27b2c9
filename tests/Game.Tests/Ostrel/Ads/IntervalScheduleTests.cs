/*
 * Checks the schedule that decides how long to wait before the next ad and whether a popup goes
 * with it. The first test looks rows up in a small table, the second follows the running manager
 * over two starts that share a data folder, and the third lets a whole schedule run until it pays
 * a reward. Pass moves the game's clock without drawing out the test.
 */
using Ostrel.Ads.Intervals;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Ostrel.Ads;

public class IntervalScheduleTests
{
    /// <summary>
    /// The rows of day 1 stand in the wrong order on purpose: the lookup has to go by order, not by
    /// position.
    /// </summary>
    private static readonly DISWPData[] Rows =
    [
        Row(day: 1, order: 2, count: 10, interval: 180, popups: 4),
        Row(day: 1, order: 1, count: 2, interval: 60, popups: 0),
        Row(day: 5, order: 1, count: 1, interval: 30, popups: 1),
    ];

    /// <summary>
    /// Day 1 gives opportunities 1 and 2 to the row with 60 and 3 to 12 to the one with 180, so
    /// opportunity 4 is the second place in row 1. Day 0 is treated as the first day, and day 9,
    /// past the end, takes the last.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 60, 0, 1, false)]
    [InlineData(1, 2, 60, 0, 2, false)]
    [InlineData(1, 3, 180, 1, 1, false)]
    [InlineData(1, 4, 180, 1, 2, true)]
    [InlineData(1, 7, 180, 1, 5, true)]
    [InlineData(1, 12, 180, 1, 10, true)]
    [InlineData(1, 14, 180, 2, 2, true)] // all rows used up: the last one goes on
    [InlineData(2, 1, 30, 0, 1, true)] // the second day of play is the second one in the table
    [InlineData(9, 1, 30, 0, 1, true)]
    [InlineData(0, 1, 60, 0, 1, false)]
    public void Each_opportunity_of_a_day_has_its_row(int day, int opportunity, float interval, int row, int place, bool hasPopup)
    {
        var found = new StaticsGroupData(1, Rows).GetData(day).GetIntervalData(opportunity);
        Assert.Equal((interval, row, hasPopup), (found.Interval, found.OrderWithinDay, found.NeedPopupExposure));
        // Beyond the table, as with opportunity 14 after 2 + 10, the place is not compared.
        if (row < 2) Assert.Equal(place, found.Count);
    }

    [Fact]
    public void An_opportunity_waits_until_it_is_used_and_a_day_of_play_begins_anew()
    {
        string folder = Directory.CreateTempSubdirectory("coilrun-").FullName;
        using (var run = new GameRun(dataFolder: folder))
        {
            var schedule = DynamicIntervalManager.Instance;
            float wait = schedule.CurrentIntervalData!.Interval;
            // Called too early, this does not use up the opportunity: after two calls in all,
            // Progress is 1 at the end.
            schedule.MoveNextInterval();
            Pass(run, wait - 30);
            Assert.False(schedule.IsIntervalOver);
            // Now 30 seconds past the wait, after a look 30 seconds before it.
            Pass(run, 60);
            Assert.True(schedule.IsIntervalOver);
            schedule.MoveNextInterval();
            run.Run(1);
            Assert.Equal((false, 1, 1), (schedule.IsIntervalOver, schedule.Progress, schedule.Days));
        }

        // The same folder on a later day: the days of play go on to 2, while progress begins again
        // at 0.
        using (var run = new GameRun(dataFolder: folder, start: new DateTime(2026, 6, 4, 12, 0, 0, DateTimeKind.Utc)))
            Assert.Equal((0, 2), (DynamicIntervalManager.Instance.Progress, DynamicIntervalManager.Instance.Days));

        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_schedule_that_shows_ads_by_itself_pays_for_those_behind_a_popup()
    {
        using var run = new GameRun(remote: new Dictionary<string, string> { ["DISWP_P_A"] = "1" });
        var told = new List<string>();
        var manager = DISManager<DISWPSampleView>.Instance;
        // The ad is ready at any time and done as soon as it is shown, so only the schedule
        // decides when something happens.
        manager.Init(new DISContext
        {
            IsInterstitialReady = static () => true,
            TryShowInterstitial = done =>
            {
                told.Add("shown");
                done();
            },
            RequestRewardDistribution = amount => told.Add($"paid {amount > 0}"),
            PopupPath = "Ads/DISWPSampleView",
        }, useDebugLogScreen: false);
        manager.Start();
        // At most 3000 rounds of 10 seconds; it ends early with the first payment above zero.
        for (int i = 0; i < 3000 && !told.Contains("paid True"); i++)
        {
            Pass(run, 10);
            if (run.IsShown("BTN_GetReward")) run.Press("BTN_GetReward");
            else if (run.IsShown("BTN_OK")) run.Press("BTN_OK");
        }

        manager.Stop();
        // Ads without a popup may have come before, so only the last two entries count: the
        // payment directly follows its ad.
        Assert.Equal(["shown", "paid True"], told[^2..]);
        Assert.Empty(run.Errors);
    }

    // In long steps: there is nothing to see.
    private static void Pass(GameRun run, double seconds)
    {
        for (double end = run.Host.Clock.Time + seconds; run.Host.Clock.Time < end;) run.Host.Step(0.25);
    }

    private static DISWPData Row(int day, int order, int count, int interval, int popups) =>
        new() { group = 1, day = day, order = order, count = count, interval = interval, number_of_popup_shown = popups };
}
