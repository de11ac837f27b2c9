/*
 * Plays a number of evenings and prints what was met when and what lay between the matches. Play
 * runs PlayEvening for each day, each with a new Game on the same folder, so that progress carries
 * over. The game calls Look after every frame, which feeds _meetings and _home. Print reads these
 * and Unseen, so it belongs after Play.
 */
using System.Globalization;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Players;
using Soak.Visits;

namespace Soak.Evenings;

/// <summary>
/// Somebody who begins to play and comes back for half an hour each evening: match after match, with a look at what is new at home.
/// </summary>
internal sealed class EveningPlayer(int seed, Findings findings, Display display) : IDisposable
{
    private const int MatchesADay = 9;
    private const int MissedDay = 12;
    private const double MatchSpeed = 2;

    private static readonly DateTime FirstEvening = new(2026, 11, 23, 19, 0, 0, DateTimeKind.Utc);
    private static readonly EUpgradeType[] Upgrades = [EUpgradeType.Level, EUpgradeType.Speed, EUpgradeType.Item];

    private readonly string _folder = Directory.CreateTempSubdirectory("evenings-").FullName;
    private readonly ShownViews _views = new();
    private readonly Meetings _meetings = new();
    private readonly HomeWatch _home = new();
    private Moment _now;

    /// <summary>Templates of views that he never saw.</summary>
    public IReadOnlyList<string> Unseen { get; private set; } = [];

    public void Play(int days)
    {
        var visitor = new Visitor(new Chance(seed), _views) { ChangesPurse = false };
        // Only the evening is left out, not its date: day 13 starts two days after day 11.
        for (int day = 1; day <= days; day++)
            if (day != MissedDay) PlayEvening(day, visitor);
    }

    public void Print(TextWriter to)
    {
        to.WriteLine("| feature | first met | and its parts, by match |");
        to.WriteLine("|---|---|---|");
        foreach (string line in _meetings.Describe()) to.WriteLine(line);
        to.WriteLine();
        to.WriteLine($"Never met: {string.Join(", ", Unseen)}");
        to.WriteLine();
        to.WriteLine(HomeVisit.Head);
        foreach (var visit in _home.Visits) to.WriteLine(visit);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private void PlayEvening(int day, Visitor visitor)
    {
        // Match isn't reset, so it counts on through the days: day 2 begins at 9, and its first
        // match is 10.
        _now = _now with { Day = day };
        // Each evening has a seed of its own that can be repeated: seed 7 on day 3 gives 7003.
        var sitting = new Sitting
        {
            Seed = (seed * 1000) + day,
            Start = FirstEvening.AddDays(day - 1),
            Language = ELanguage.English,
            AdFaults = "",
            Store = "declined",
            Remote = new Dictionary<string, string>(),
            Speed = 1,
            Matches = MatchesADay,
            Rest = 0,
            IsKilled = false,
            IsVeteran = false,
        };
        using var game = new Game(sitting, _folder, findings, display, _views, trace: null) { Pilot = Pilot.Decent(sitting.Seed), Looked = Look };
        game.Open();
        game.ComeHome();
        for (int i = 0; i < sitting.Matches; i++)
        {
            _now = _now with { Match = _now.Match + 1 };
            // Read before the match, because a win is told only by a higher stage number
            // afterwards.
            int stage = UserDataManager.Stage.StageNumber;
            game.PlayMatch();
            bool isWon = UserDataManager.Stage.StageNumber > stage;
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{_home.Visits[^1]} stage {stage} {(isWon ? "won" : "lost")}, {UserDataManager.Wallet.Coin} coins, {UserDataManager.Wallet.Gem} gems"));
            game.LetVisit(visitor);
            BuyUpgrades();
            game.ComeHome();
        }

        // Before Quit, while the host is still running. Each evening replaces the list of the one
        // before.
        Unseen = [.. _views.FindUnseen(game.Run.Host)];
        game.Run.Host.Quit();
    }

    // He keeps half of his coins for other things.
    private static void BuyUpgrades()
    {
        var upgrades = UpgradeManager.Instance;
        // Prices are asked again after each purchase. With 200 coins a price of 100 is paid, with
        // 199 the loop ends.
        while (Upgrades.MinBy(upgrades.GetPrice) is var cheapest && upgrades.GetPrice(cheapest) * 2 <= UserDataManager.Wallet.Coin)
            upgrades.TryUpgrade(cheapest);
    }

    private void Look(GameRun run)
    {
        _meetings.Look(run.Host, _now);
        _home.Look(run, _now);
        // Set anew each frame, so that lobby, pauses and results run at normal speed.
        run.Host.Clock.TimeScale = run.Match is { Progress: > 0, IsPaused: false, Outcome: null } ? MatchSpeed : 1;
    }
}
