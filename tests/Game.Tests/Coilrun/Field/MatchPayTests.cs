/*
 * Checks that a decided match is paid exactly once, even if the program ends in the middle of
 * paying. A test plays a match in one data folder, copies the folder at chosen moments and opens
 * the copies as new runs, which book on their start what is still owed. Fortune.Now reads stage,
 * wallet, event, league and race of the run that is open, so it has to be called while that run
 * lives. StartMatch prepares a match with points to win, Keep and CutOff make copies, and Open
 * gives each run the same day and settings.
 */
using Coilrun.Dev;
using Coilrun.Field;
using Coilrun.LeaderBoard;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine;
using Engine.Storage;
using Ostrel.Core;
using Ostrel.Statics;
using Players;
using Services.RemoteConfiguration;

namespace Game.Tests.Coilrun.Field;

/// <summary>A match that is won on a winter's day, with league and race: from the duel on, nothing takes away what it brings.</summary>
public sealed class MatchPayTests : IDisposable
{
    private const int Baubles = 7;

    private static readonly DateTime ChristmasEve = new(2026, 12, 24, 12, 0, 0, DateTimeKind.Utc);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("match-");
    /// <summary>
    /// Equal saved states share one entry, so each state is tried once in the loop at the end of
    /// the test.
    /// </summary>
    private readonly Dictionary<string, string> _killed = []; // folders, by what they hold
    private int _copies;

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData("BTN_NoThanks")]
    [InlineData("BTN_RVReward")]
    public void A_program_that_is_killed_from_the_decision_on_pays_the_match_once_with_its_next_start(string answer)
    {
        Fortune had, has, usual;
        using (var run = Open("data"))
        {
            var match = StartMatch(run);
            had = Fortune.Now;
            // A boss of level 1 is beaten, so the match ends in success.
            run.SetBossLevel(1);
            // The duel, which only shows it, is still to come.
            run.RunUntil(() => match.Outcome is not null, 30);
            long coins = match.Outcome!.Coin;
            Keep(run);
            int thread = Environment.CurrentManagedThreadId;
            // Each time the files are touched is a possible end of the program. Touches from other
            // threads are left out, as Keep copies the folder while the run stands still on this
            // one, and so is what comes after the next match has replaced this one.
            run.Host.Files.Touched += () =>
            {
                if (thread == Environment.CurrentManagedThreadId && run.Match == match) Keep(run);
            };
            run.Press("BTN_TapToContinue", 60);
            // A break may come up on the way to the reward and would hold it back, so it is
            // pressed away.
            run.RunUntil(
                () =>
                {
                    if (run.IsShown("BTN_Continue")) run.Press("BTN_Continue");
                    return run.IsShown(answer);
                },
                60);
            run.Press(answer);
            if (answer == "BTN_RVReward") run.Press("Finish");
            run.RunUntil(() => run.Match != match, 30);
            has = Fortune.Now;
            // What the match brings without the video: 1000 before and 37 earned make 1037. After
            // BTN_NoThanks this equals has, and Distinct folds the two into one.
            usual = has with { Coin = had.Coin + coins };
            Assert.Empty(run.Errors);
        }

        Assert.Equal((had.Stage + 1, had.Gem + 3, had.Baubles + Baubles), (has.Stage, has.Gem, has.Baubles));
        Assert.Equal(answer == "BTN_RVReward", has.Coin > usual.Coin);
        Assert.True(usual.Coin > had.Coin && has.League > had.League && has.Race > had.Race);
        // Before, while and after each part of it was booked.
        Assert.InRange(_killed.Count, 3, 12);
        var found = new List<Fortune>();
        // Each state is opened cut off, then whole, then whole again. The cut one is a copy, so
        // its start leaves the debt in the folder untouched. The last start shows that a debt once
        // paid is gone.
        foreach (string folder in _killed.Values)
        {
            // A disk that cut off what is owed brings back the version before, which knows less of what was paid.
            using (Open(CutOff(folder))) Assert.True(Fortune.Now.IsWithin(has));
            using (Open(folder)) found.Add(Fortune.Now);
            using (Open(folder)) Assert.Equal(found[^1], Fortune.Now);
        }

        // Until the video is watched it adds nothing.
        Assert.Equal(new[] { usual, has }.Distinct(), found.Distinct());
    }

    /// <summary>Whoever plays on has them only when the match is really over.</summary>
    [Theory]
    [InlineData("BTN_Revive_AD")]
    [InlineData("BTN_TimeExtensionRV")]
    public void A_program_that_is_killed_while_it_offers_a_second_chance_owes_the_points_of_the_match(string chance)
    {
        Fortune had, has;
        using (var run = Open("data"))
        {
            var match = StartMatch(run);
            had = Fortune.Now;
            // A level of 1000 keeps the boss out of reach, so a second chance is offered: revival
            // after a death, more time otherwise.
            run.SetBossLevel(1000);
            if (chance == "BTN_Revive_AD") match.Player.Die(ESnakeType.Enemy, "Duke");
            run.RunUntil(() => run.IsShown(chance), 30);
            // Copied while the choice is open, when the match may still be over. The copy below is
            // taken once play goes on, and by then the debt must have been withdrawn.
            run.CopyData(PathOf("offered"));
            run.Press(chance);
            run.Press("Finish");
            run.RunUntil(() => !match.IsPaused, 5);
            run.CopyData(PathOf("playing"));
        }

        using (Open("playing")) Assert.Equal(had, Fortune.Now);
        using (Open("offered")) has = Fortune.Now;
        Assert.True(has.Coin > had.Coin && has.League > had.League && has.Race > had.Race);
        // The start before has changed this folder, so one that pays again would show here.
        using (Open("offered")) Assert.Equal(has, Fortune.Now);
    }

    [Fact]
    public void What_an_older_version_owed_brings_no_points()
    {
        Fortune had;
        using (var run = Open("data"))
        {
            StartMatch(run);
            had = Fortune.Now;
            // Written while the run is open, so that it lands in its data folder. It names coins
            // and gems alone, and the next start has to cope without entries for the other points.
            new SaveFile<Dictionary<string, int>>("match_owed").Save(new() { ["Coin"] = 100, ["Gem"] = 1 });
        }

        using (Open("data")) Assert.Equal(had with { Coin = had.Coin + 100, Gem = had.Gem + 1 }, Fortune.Now);
    }

    private static FieldManager StartMatch(GameRun run)
    {
        // A folder in which matches were already played keeps its history.
        if (UserDataManager.Stage.TotalAttempt == 0) GameRun.EnterLobbyAfter(matches: 6);
        run.ComeHome();
        run.StartMatch();
        run.RunUntil(() => run.Match!.Progress > 0, 30);
        run.Match!.Player.EventItemCount = Baubles;
        RestaurantEventManager.Instance.RankData.AddPlayerScore(ERestaurantEventScoreType.SnakeHead);
        return run.Match;
    }

    private void Keep(GameRun run)
    {
        string name = $"killed{++_copies}", copy = PathOf(name);
        run.CopyData(copy);
        using var files = new DataFolder(copy, new Log());
        // The contents of these six files, in hex, tell one state from another, and changes
        // elsewhere make no new one. The bar that Read adds keeps their borders: for two files,
        // "AB||" is not "|AB|".
        string saved = string.Concat(new[] { "match_owed", "model_wallet", "model_stage", "ch_ev_sa_da_2024-11", "le_bo_in_da", "rest_p_f_n" }.Select(Read));
        // The first copy of a state is kept, a later one with the same contents is deleted.
        if (!_killed.TryAdd(saved, name)) Directory.Delete(copy, recursive: true);

        string Read(string file)
        {
            string text = "";
            files.Read(SavedFiles.NameOf(file), content => (text = Convert.ToHexString(content)).Length > 0);
            return text + "|";
        }
    }

    private string CutOff(string folder)
    {
        string name = folder + "-cut";
        var copy = Directory.CreateDirectory(PathOf(name));
        foreach (var file in new DirectoryInfo(PathOf(folder)).GetFiles()) file.CopyTo(Path.Combine(copy.FullName, file.Name));
        string owed = Path.Combine(copy.FullName, SavedFiles.NameOf("match_owed"));
        // Loses its last 20 bytes, like a write that was broken off. A file shorter than that
        // would make the range throw.
        if (File.Exists(owed)) File.WriteAllBytes(owed, File.ReadAllBytes(owed)[..^20]);
        return name;
    }

    private string PathOf(string folder) => Path.Combine(_folder.FullName, folder);

    private GameRun Open(string folder)
    {
        IReadOnlyDictionary<string, string> values = new Dictionary<string, string>
        {
            [RemoteConfig.LB_UNLOCK_ATTEMPT] = "1", [RemoteConfig.E_O_EAT_ON] = "1", [RemoteConfig.E_O_EAT_ATTEMPT] = "0",
            [RemoteConfig.PB_TYPE] = "0", ["AB_P_T"] = "5", ["T_E_POPUP_COUNT"] = "0",
        };
        // The callback replaces values, which the next line uses, so Fetch has to call back before
        // it returns.
        new DailyConfiguration(new KnownConfiguration(values), ChristmasEve).Fetch(all => values = all);
        return new GameRun(dataFolder: PathOf(folder), remote: values, start: ChristmasEve);
    }

    private sealed record Fortune(int Stage, long Coin, long Gem, int Baubles, int League, int Race)
    {
        /// <summary>
        /// Each part has to hold by itself: fewer coins don't make up for one point too many in the
        /// race.
        /// </summary>
        public bool IsWithin(Fortune other) =>
            Stage <= other.Stage && Coin <= other.Coin && Gem <= other.Gem && Baubles <= other.Baubles
            && League <= other.League && Race <= other.Race;

        public static Fortune Now
        {
            get
            {
                // Points in reserve and points in the ranking are added, so a shift from one to
                // the other changes nothing. Find must meet the player's own row, or reading its
                // score throws.
                var league = new SaveFile<LeaderBoardState>("le_bo_in_da").Load();
                return new Fortune(
                    UserDataManager.Stage.StageNumber,
                    UserDataManager.Wallet.Coin,
                    UserDataManager.Wallet.Gem,
                    ChristmasEventManager.Instance.Currency,
                    league.ReserveScore + league.Ranking.Find(static ranker => ranker.IsPlayer)!.Score,
                    RestaurantEventManager.Instance.RankData.PlayerScore);
            }
        }
    }
}
