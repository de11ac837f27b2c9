using Engine;

namespace Economy;

/// <summary>
/// The life of somebody who plays for half an hour each evening: ten matches with a look at home after each. He never closes the
/// program, for a start costs more time than a day.
/// </summary>
public sealed class Evenings : IDisposable
{
    public const int MatchesADay = 10;

    private const double MatchTime = 150; // seconds
    private const double HomeTime = 25;

    // Winter begins, and banks are smashed.
    private static readonly DateTime FirstEvening = new(2026, 12, 1, 19, 0, 0, DateTimeKind.Utc);

    private readonly Videos _videos;

    /// <param name="skill">How well he plays.</param>
    /// <param name="watchesVideos">A few a day, or none.</param>
    /// <param name="seed">For all chance.</param>
    /// <param name="isSaved">Whether his game writes its files, which takes most of the time.</param>
    public Evenings(ESkill skill, bool watchesVideos, int seed, bool isSaved = false)
    {
        _videos = new Videos(watchesVideos);
        Host = ScreenlessGame.Open(seed, FirstEvening, Ledger, isSaved);
        Player = new SimulatedPlayer(skill, _videos);
    }

    public Host Host { get; }

    internal SimulatedPlayer Player { get; }

    internal Ledger Ledger { get; } = new();

    internal int VideosWatched => _videos.Watched;

    public void PlayMatch()
    {
        Host.Step(MatchTime);
        Player.PlayMatch();
        Host.Step(HomeTime);
    }

    /// <summary>Until the next evening.</summary>
    public void Sleep()
    {
        Host.Step((FirstEvening.AddDays(Ledger.Day) - Host.Clock.LocalNow).TotalSeconds);
        Ledger.Day++;
        _videos.BeginDay();
    }

    public void Dispose() => Host.Dispose();
}
