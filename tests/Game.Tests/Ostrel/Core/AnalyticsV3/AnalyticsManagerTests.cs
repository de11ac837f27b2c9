/*
 * Runs the game against an EventDiary in place of the outside services and checks, line by line,
 * which service hears of which event. Restart closes the running host and opens another on the
 * same folder, so that saves and the diary's log outlive a start. Read runs the game, lets slow
 * work finish and returns the lines added to events.log since the last Read; what one call
 * returned, the next no longer sees, so the order of the calls matters. The constructor starts the
 * game once and keeps the lines of that start apart, so each test begins with nothing unread.
 */
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Core.AnalyticsCommon;
using Ostrel.Core.AnalyticsV3;
using Ostrel.LaunchOps.Analytics;
using Services;
using Services.Diary;

namespace Game.Tests.Ostrel.Core.AnalyticsV3;

/// <summary>Who hears of what, as the diary shows it.</summary>
public sealed class AnalyticsManagerTests : IDisposable
{
    /// <summary>
    /// Stands between the event's name and its own parameters in the lines of the analytics
    /// service.
    /// </summary>
    private const string Version = "analytics_ver=v3 api_v=241210";

    /// <summary>
    /// Data folder of each host that a test opens, and the place of events.log.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("reports-").FullName;
    private readonly string[] _start;
    private Host _host = null!;
    /// <summary>
    /// Lines of events.log already handed out. Restart leaves it as it is, because the log goes on
    /// over all starts of a test.
    /// </summary>
    private int _read;

    public AnalyticsManagerTests() => _start = Restart();

    /// <summary>
    /// Looked up at each use, so that no test holds on to the manager of an earlier start.
    /// </summary>
    private static AnalyticsManager Manager => AnalyticsManager.Instance;

    public void Dispose()
    {
        // The host goes first, since its files lie in the folder that is deleted next.
        _host.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void The_first_start_and_the_first_version_stay_the_first()
    {
        // The elements are evaluated in order: the first start, a plain one, one after an update
        // and a plain one again. The last shows that OLD stays once it was found.
        string[][] starts = [_start, Restart(), RestartAfterUpdate(), Restart()];
        Assert.Equal([1, 0, 0, 0], starts.Select(static lines => lines.Count(static line => line.StartsWith("attribution"))));
        Assert.Equal(["NEW", "NEW", "OLD", "OLD"], starts.Select(static lines =>
            lines.Single(static line => line.StartsWith("game-stats dimension")).Split('=')[^1]));

        string[] RestartAfterUpdate()
        {
            // Makes the save look as if another version had written it. It is set on the host
            // still running, which Restart then closes.
            _host.Preferences.Set("C_V", "0.1.0");
            return Restart();
        }
    }

    [Fact]
    public void A_milestone_is_told_to_the_attribution_service_first_and_only_once()
    {
        // The test needs a stage that the settings hold a token for; First throws if none of the
        // thousand has one.
        int stage = Enumerable.Range(1, 1000).First(static stage => TokenOf(stage).Length > 0);
        // A failed end tells three services, but not the attribution service, although this stage
        // has a token.
        Manager.StageEvent!.End(stage, isSuccess: false, score: 7);
        Assert.Equal(
        [
            $"custom-events progress status=Failed environment=stage step={stage} value=7",
            $"game-stats progress status=Failed step={stage} score=7",
            $"analytics level_end {Version} stage={stage} is_success=0 score=7",
        ], Read());

        string[] others =
        [
            $"custom-events progress status=Completed environment=stage step={stage} value=0",
            $"game-stats progress status=Completed step={stage} score=0",
            $"analytics level_end {Version} stage={stage} is_success=1 score=0",
        ];
        Manager.StageEvent!.End(stage, isSuccess: true, score: 0);
        Assert.Equal([$"attribution {TokenOf(stage)}", .. others], Read());
        // The same success after a restart lacks the attribution line, so what was already told is
        // remembered in the saves and not just in memory.
        Restart();
        Manager.StageEvent!.End(stage, isSuccess: true, score: 0);
        Assert.Equal(others, Read());
    }

    [Fact]
    public void Stages_cleared_before_the_second_one_are_told_again_but_for_the_attribution_service()
    {
        for (int stage = 1; stage <= 3; stage++) AnalyticsHelper.Stage.SendEvent_StageComplete(stage);
        string[] lines = Read();
        Assert.Equal(
            Enumerable.Range(1, 3).Select(TokenOf).Where(static token => token.Length > 0),
            lines.Where(static line => line.StartsWith("attribution")).Select(static line => line.Split(' ')[1]));
        // The fifth word of such a line is the step. Stage 1 shows up twice: once for itself and
        // once more when stage 2 is cleared. Clearing stage 3 repeats nothing.
        Assert.Equal(
            ["step=1", "step=1", "step=2", "step=3"],
            lines.Where(static line => line.StartsWith("custom-events")).Select(static line => line.Split(' ')[4]));
    }

    [Fact]
    public void Some_things_are_told_once_for_each_player()
    {
        // Saved so that it holds after a restart too; the attribution line carries it as fbid.
        User.ANALYTICS_UID = "me";
        User.Save();
        // The first round tells all three events, the second none, though Init and both calls are
        // the same. Restart reads the lines of its own start, so they don't mix with those of the
        // next round.
        for (int start = 0; start < 2; start++)
        {
            Manager.Init();
            Manager.FunnelEvent!.Send("tutorial", "done", "first match");
            Manager.AttributionEvent!.TrackEvent("a-token");
            string[] told =
            [
                "custom-events \"tutorial_first match_done\"",
                "game-stats \"tutorial:first match:done\"",
                "attribution a-token fbid=me",
            ];
            Assert.Equal(start == 0 ? told : [], Read());
            Restart();
        }
    }

    [Fact]
    public void A_value_that_an_event_names_twice_is_told_once()
    {
        // Both a and b stand in two lists. The earlier list wins, in the order texts, integers,
        // numbers: a=text beats 1, and b=2 beats 3.5. The empty text is left out.
        var (texts, integers, numbers) = (new AnalyticsStringParamList(), new AnalyticsLongParamList(), new AnalyticsDoubleParamList());
        texts.Add("a", "text");
        texts.Add("empty", "");
        integers.Add("a", 1);
        integers.Add("b", 2);
        numbers.Add("b", 3.5);
        numbers.Add("c", 4.5);
        Manager.VerboseEvent!.Send("doubled", texts, integers, numbers);
        // From here on events carry ab_status=on and the key joined with its value, KEY_7. The
        // event with an empty name below leaves no line.
        Manager.SetABStatus("KEY", "7");
        Manager.VerboseEvent!.Send("bare", null, null, null);
        Manager.VerboseEvent!.Send("", null, null, null);
        Assert.Equal(
            ["custom-events doubled a=text ab_status=off b=2 c=4.5", "custom-events bare ab_status=on ab_config=KEY_7"], Read());
    }

    [Fact]
    public void The_analytics_service_gets_a_fifth_of_a_second_for_each_event_but_the_last_ones()
    {
        for (int stage = 1; stage <= 4; stage++) Manager.StageEvent!.Start(stage);
        // Four events wait at once. One is heard within 0.1 seconds and a second by 0.3. Both
        // counts are taken before Quit, which then tells the remaining two without any more time
        // passing.
        var heard = new List<int> { CountHeard(0.1), CountHeard(0.2) };
        _host.Quit();
        Assert.Equal([1, 1, 2], [.. heard, CountHeard(0)]);

        int CountHeard(double seconds) => Read(seconds).Count(static line => line.StartsWith("analytics"));
    }

    [Theory]
    [InlineData(EAdType.RewardedVideo, 0.02, true, 1, 1, 0)]
    [InlineData(EAdType.Interstitial, 0.02, true, 1, 0, 1)]
    [InlineData(EAdType.Banner, 0.02, true, 1, 0, 0)]
    [InlineData(EAdType.RewardedVideo, 0, true, 0, 0, 0)]
    [InlineData(EAdType.AppOpen, 0.02, false, 0, 0, 0)]
    public void Only_paid_ads_in_the_games_own_places_count(
        EAdType type, double revenue, bool isOwnPlace, int all, int videos, int interstitials)
    {
        // The place decides whether an ad counts, the type decides where: an interstitial under
        // the id for rewarded ads still counts as an interstitial, and a banner there only in the
        // total.
        string place = isOwnPlace ? BuildSetting.REWARDED_AD_ID : BuildSetting.APPOPEN_AD_ID;
        Manager.AdEvent!.RevenuePaid(new AdRevenuePaidInfo(type, "network", place, "here", "there", revenue, ""));
        Assert.Equal((all, videos, interstitials), (User.AdImpressionCount, User.RvImpressionCount, User.IsImpressionCount));
        Assert.Equal(((float)revenue * all, (float)revenue * videos), (User.TotalIaaRev, User.LastRvRev));
        Assert.Equal(all > 0, Read().Length > 0);
    }

    [Theory]
    [InlineData(499, true)]
    [InlineData(500, false)]
    public void A_purchase_counts_once_whatever_happens(int price, bool isAttributed)
    {
        // Prices are in hundredths, so 499 adds 4.99 to the total. The transactionId in the
        // receipt tells one purchase from another.
        var bought = new PaymentPurchaseInfo(
            "pack", "Coins", "coins_1", "coins-bought", "EUR", price, "", "", """{"transactionId":"T-1"}""");
        Manager.PaymentEvent!.Purchase(bought);
        Manager.PaymentEvent!.Purchase(bought);
        // Whether the analytics service hears of it depends on the version.
        Assert.Equal(
            isAttributed ? ["attribution", "custom-events", "game-stats"] : ["custom-events", "game-stats"],
            Read().Select(static line => line.Split(' ')[0]).Where(static service => service != "analytics").Distinct());

        // T-1 is still known after the restart and is ignored a third time, while the same pack
        // with T-2 counts. That makes two purchases out of four calls.
        Restart();
        Manager.PaymentEvent!.Purchase(bought);
        Manager.PaymentEvent!.Purchase(bought with { Receipt = """{"transactionId":"T-2"}""" });
        Assert.Equal((2, price * 2 * 0.01f), (User.PurchaseCount, User.TotalIapRev));
        Assert.Equal("T-1,T-2", FileSaveUtil.Load("a3_am_pes", true, true));
    }

    /// <summary>Most packs have no event of their own there.</summary>
    [Fact]
    public void The_attribution_service_hears_once_of_what_was_paid()
    {
        // Without a token of its own, a purchase is told under the common one only. With one it is
        // told twice, and its own line says revenue=0, so that the 4 isn't added up twice.
        AttributionEventHelper.Purchase("", 3, "EUR");
        AttributionEventHelper.Purchase("own", 4, "EUR");
        string common = AttributionEventSettings.Instance!.IapCommonEventToken;
        Assert.Equal(
        [
            $"attribution {common} revenue=3 currency=EUR",
            $"attribution {common} revenue=4 currency=EUR",
            "attribution own revenue=0 currency=EUR",
        ], Read());
    }

    private static string TokenOf(int stage)
    {
        // The result is ignored, because callers take an empty token to mean that the stage has
        // none.
        AttributionEventSettings.Instance!.TryGetSpecificEventToken(
            ESpecificValueStyle.Level, ESpecificActionStyle.End, stage, out string token);
        return token;
    }

    /// <summary>The player opens the game, once more if it runs already.</summary>
    /// <returns>What was told meanwhile.</returns>
    private string[] Restart()
    {
        // There is no host yet when the constructor calls this.
        _host?.Dispose();
        // Each start begins at the same noon, so a restart never moves the date on.
        var clock = new SteppedDeviceClock(new DateTime(2026, 6, 1, 12, 0, 0));
        _host = new Host(new HostOptions { DeviceClock = clock, DataFolder = _folder, FailuresStop = true });
        var diary = new EventDiary(_host.Files, _host.Clock, _host.SlowWork);
        new SceneObject(nameof(App)).Add<App>().Open(new OutsideServices(diary));
        return Read();
    }

    /// <summary>The lines since the last time, without their time.</summary>
    private string[] Read(double seconds = 2)
    {
        // First the game runs, then the slow work that writes the log is finished, and only then
        // is the file read. Two seconds leave room for ten events of the analytics service at a
        // fifth of a second each.
        _host.Run(seconds);
        _host.SlowWork.Finish();
        string[] lines = File.ReadAllLines(Path.Combine(_folder, "events.log"));
        // Cuts off all up to the first space, which is the time.
        string[] added = [.. lines.Skip(_read).Select(static line => line[(line.IndexOf(' ') + 1)..])];
        _read = lines.Length;
        return added;
    }
}
