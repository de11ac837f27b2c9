using Engine;

namespace Economy;

/// <summary>
/// The life of somebody who plays for half an hour each evening: he starts the program, plays ten matches with a look at home after
/// each, and goes to bed.
/// </summary>
internal sealed class Evenings : IDisposable
{
    public const int MatchesADay = 10;

    private const double MatchTime = 150; // seconds
    private const double HomeTime = 30;

    // A Monday: the first week is the first of something.
    private static readonly DateTime FirstEvening = new(2026, 6, 1, 19, 0, 0, DateTimeKind.Utc);

    private readonly string _folder = Directory.CreateTempSubdirectory("player-").FullName;
    private readonly int _seed;
    private Host _host;
    private int _matches;

    public Evenings(ESkill skill, EVideos videos, int seed)
    {
        _seed = seed;
        _host = Open();
        Player = new SimulatedPlayer(skill, videos);
    }

    public SimulatedPlayer Player { get; }

    /// <summary>From 1.</summary>
    public int Day => (_matches / MatchesADay) + 1;

    public void PlayMatch()
    {
        if (_matches > 0 && _matches % MatchesADay == 0)
        {
            _host.Dispose();
            _host = Open();
        }

        _host.Step(MatchTime);
        Player.PlayMatch(Day);
        _host.Step(HomeTime);
        _matches++;
    }

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private Host Open() => ScreenlessGame.Open((_seed * 1000) + Day, _folder, FirstEvening.AddDays(Day - 1));
}
