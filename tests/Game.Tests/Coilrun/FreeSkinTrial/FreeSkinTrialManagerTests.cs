/*
 * Checks when a trial skin is offered, by driving the singleton manager through simulated matches
 * on a clock the test sets. Start boots a host on a shared folder and parses the trial settings,
 * and MatchesWithTrial then plays matches and lists those in which CheckTrial said yes. Since the
 * folder outlives each host, a second Start in the same test acts as a restart of the game that
 * keeps the saved daily counts.
 */
using Coilrun.FreeSkinTrial;
using Coilrun.Skin;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.FreeSkinTrial;

public sealed class FreeSkinTrialManagerTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("trials-").FullName;
    private Host? _host;

    private static FreeSkinTrialManager Trials => FreeSkinTrialManager.Instance;

    public void Dispose()
    {
        // The host goes first, because its data lies in the folder that is deleted next.
        _host?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Skins_come_every_few_matches_and_so_often_a_day()
    {
        Start("2026-06-01T20:00");
        // The first trial is due at match 2 and the next three matches later, at 5. Both are
        // taken, which uses up the daily count of 2, so the nine matches that follow find none.
        Assert.Equal([2, 5], MatchesWithTrial(6, isTaken: true));
        Assert.Empty(MatchesWithTrial(9, isTaken: true));

        // The day ends at four in the morning, and a new run counts its matches anew.
        Start("2026-06-02T03:59");
        Assert.Empty(MatchesWithTrial(9, isTaken: true));
        Start("2026-06-02T04:01");
        // The early first trial was spent on the day before, so the spacing is now 3 from the
        // beginning. Match 4 brings none although the skin of match 3 was not taken, so the
        // spacing does not depend on taking it.
        Assert.Equal([3, 6], MatchesWithTrial(7, isTaken: false));
    }

    [Fact]
    public void A_clock_that_was_wrong_for_an_evening_takes_no_trials_from_later_ones()
    {
        Start("2030-01-01T20:00");
        Assert.Equal([2, 5], MatchesWithTrial(9, isTaken: true));
        Start("2026-06-01T20:00");
        // Had the limit been remembered as a date that must be passed, 2026 would get nothing
        // after 2030. The trial due at match 9 is missing only because 3 and 6 used up the day.
        Assert.Equal([3, 6], MatchesWithTrial(9, isTaken: true));
    }

    [Fact]
    public void A_match_goes_on_when_its_offer_cannot_be_shown()
    {
        Start("2026-06-01T20:00");
        UserDataManager.Init();
        DataBase.Parse<SkinData>("""[{"id": "skin"}, {"id": 7, "grade": 2}]""");
        DataBase.Parse<SkinShopData>("""[{"id": "row"}, {"id": 1, "skin_id": 7, "price_type": 2, "price_value": 50}]""");
        DataBase.Parse<FreeSkinTrialData>("""[{"id": "row"}, {"id": 1, "stage": 1, "random_skin_group": "1"}]""");
        DataBase.Parse<FreeSkinTrialGoupData>(
            """[{"id": "row"}, {"id": 1, "random_skin_group": 1, "skin_id": 7, "currency_type": 2, "currency_value": 3}]""");
        SkinManager.Instance.Init();
        int ended = 0;
        Trials.RegistDonCallback(() => ended++);
        Assert.NotNull(Trials.GetRandomSkinItem(1));
        Trials.ShowOfferView();
        Trials.ShowOfferView();
        // The second call must not run the callback again, or the match would be ended twice.
        Assert.Equal(1, ended);
    }

    // The first one comes earlier.
    private void Start(string time)
    {
        _host?.Dispose();
        _host = new Host(new HostOptions
        {
            DataFolder = _folder,
            DeviceClock = new SteppedDeviceClock(DateTime.Parse(time)),
            ContentFolder = Path.Combine(AppContext.BaseDirectory, "samples"),
            FailuresStop = true,
        });
        DataBase.Parse<RemoteConfig>("""
            [{"key": "key"}, {"key": "FT_ITEM_ACTIVE", "value": "1"}, {"key": "FT_ITEM_ATTEMPT_FIRST", "value": "2"}, {"key": "FT_ITEM_ATTEMPT", "value": "3"},
            {"key": "FT_ITEM_DAY_COUNT", "value": "2"}, {"key": "DC_RESET_HOUR", "value": "4"}]
            """);
        Trials.Init();
    }

    /// <summary>
    /// Needs Start before it. Matches are numbered from 1 within this call only, while the manager
    /// goes on counting from earlier calls of the same run.
    /// </summary>
    private static List<int> MatchesWithTrial(int matches, bool isTaken)
    {
        var found = new List<int>();
        for (int match = 1; match <= matches; match++)
        {
            Trials.SetLocalAttemptCountUp();
            if (!Trials.CheckTrial()) continue;
            found.Add(match);
            if (isTaken) Trials.SetDailyTrialCountUp();
        }

        return found;
    }
}
