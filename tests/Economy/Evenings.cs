using Engine;

namespace Economy;

/// <summary>
/// The life of somebody who plays for half an hour each evening: ten matches with a look at home after each. He never closes the
/// program, for a start costs more time than a day.
/// </summary>
internal sealed class Evenings : IDisposable
{
    public const int MatchesADay = 10;

    private const double MatchTime = 150; // seconds
    private const double HomeTime = 25;

    // Winter begins, and banks are smashed.
    private static readonly DateTime FirstEvening = new(2026, 12, 1, 19, 0, 0, DateTimeKind.Utc);

    private readonly Videos _videos;
    private readonly Host _host;

    public Evenings(ESkill skill, bool watchesVideos, int seed)
    {
        _videos = new Videos(watchesVideos);
        _host = ScreenlessGame.Open(seed, FirstEvening, Ledger);
        Player = new SimulatedPlayer(skill, _videos);
    }

    public SimulatedPlayer Player { get; }

    public Ledger Ledger { get; } = new();

    public int VideosWatched => _videos.Watched;

    public void PlayMatch()
    {
        _host.Step(MatchTime);
        Player.PlayMatch();
        _host.Step(HomeTime);
    }

    /// <summary>Until the next evening.</summary>
    public void Sleep()
    {
        _host.Step((FirstEvening.AddDays(Ledger.Day) - _host.Clock.LocalNow).TotalSeconds);
        Ledger.Day++;
        _videos.BeginDay();
    }

    public void Dispose() => _host.Dispose();
}
