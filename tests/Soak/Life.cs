using Coilrun.Lobby;
using Engine;
using Players;
using Soak.Visits;
using Soak.Watching;

namespace Soak;

/// <summary>A player's course through many matches.</summary>
internal sealed class Life(SoakOptions options, Findings findings) : IDisposable
{
    private const int MinuteMatches = 12;
    private const double LongestMatch = 600; // seconds of play
    private const int VisitInterval = 3; // matches

    private readonly Chance _chance = new(options.Seed);
    private readonly IReadOnlyList<IWatch> _watches = Watches.MakeAll();
    private readonly string _folder = Directory.CreateTempSubdirectory("soak").FullName;
    private GameRun? _run;

    public string Sum => $"{findings.Match} matches";

    public void Play()
    {
        var visitor = new Visitor(new Chance(_chance.Range(1, int.MaxValue)));
        var run = _run = new GameRun(options.Seed, _folder, failuresStop: false);
        run.ComeHome();
        foreach (var watch in _watches) watch.OnStart(run);
        var pilot = Pilot.Careless(options.Seed);
        while (findings.Match < MinuteMatches)
        {
            findings.Match++;
            PlayMatch(run, pilot);
            foreach (string finding in _watches.SelectMany(watch => watch.FindAtHome(run))) findings.Add(run, finding);
            if (findings.Match % VisitInterval == 0) visitor.Visit(run);
        }
    }

    public void Dispose()
    {
        _run?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private static void PlayMatch(GameRun run, Pilot pilot)
    {
        var match = run.Match;
        run.StartMatch();
        run.RunUntil(
            () =>
            {
                pilot.Steer(run);
                if (match is { IsPaused: true } or { Outcome: not null }) run.AutoPlay();
                return run.Match != match;
            },
            LongestMatch);
        run.ComeHome();
        run.RunUntil(static () => LobbyManager.Instance.IsQuiet, LongestMatch);
    }
}
