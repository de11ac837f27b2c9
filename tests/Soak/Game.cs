using Coilrun;
using Coilrun.Field;
using Coilrun.Lobby;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.Device;
using Ostrel.AutoPlay;
using Players;
using Services.RemoteConfiguration;
using Soak.Visits;

namespace Soak;

/// <summary>The running program. It plays itself, and waits at home until it may start the next match.</summary>
internal sealed class Game(Sitting sitting, string folder, Findings findings, Display display, ShownViews views, Trace? trace) : IDisposable
{
    private readonly Patience _patience = new();
    private readonly AdViewer _adViewer = new(new Chance(sitting.Seed));
    private readonly BoostTaker _boostTaker = new(new Chance(sitting.Seed));
    private GameRun? _run;
    private FieldManager? _startable;
    private bool _isHome;
    private Visitor? _visitor;
    private int _toldErrors;

    /// <summary>Plays the matches. Without him the game does it itself.</summary>
    public Pilot? Pilot { get; init; }

    /// <summary>Called after every frame.</summary>
    public Action<GameRun>? Looked { get; init; }

    /// <summary>There from the first frame on.</summary>
    public GameRun Run => _run ?? throw new InvalidOperationException("The program hasn't been started");

    /// <summary>Starts it.</summary>
    /// <exception cref="TimeoutException">It doesn't reach its lobby.</exception>
    public void Open()
    {
        var remote = new Dictionary<string, string>(sitting.Remote);
        // The game differs from day to day.
        new DailyConfiguration(new KnownConfiguration(remote), sitting.Start)
            .Fetch(values => remote = new Dictionary<string, string>(values));
        _ = new GameRun(
            sitting.Seed,
            folder,
            remote,
            new PlainMachine { Language = sitting.Language },
            sitting.Start,
            sitting.AdFaults,
            sitting.Store,
            display.IsWatched,
            isGuided: true,
            failuresStop: false,
            OnStep);
        Run.Host.Clock.TimeScale = sitting.Speed;
        AutoPlayManager.Instance.Init(EDefaultType.Autoplay, IsHeld);
    }

    /// <summary>Waits until nothing is left to do but to start a match.</summary>
    public void ComeHome()
    {
        _isHome = false;
        Run.RunUntil(() => _isHome, double.PositiveInfinity);
    }

    /// <summary>From the lobby until it is there again.</summary>
    public void PlayMatch() => PlayMatch(null);

    /// <summary>As the other one, with somebody who looks around whenever the match waits for an answer.</summary>
    public void PlayMatch(Visitor? visitor)
    {
        Start();
        while (true)
        {
            Run.RunUntil(() => Run.Match != _startable || (visitor is not null && IsAtBreak()), double.PositiveInfinity);
            if (visitor is null || Run.Match != _startable) break;
            LetVisit(visitor, visitor.VisitBreak);
        }

        _startable = null;
        ComeHome();
    }

    /// <summary>Leaves home for another match.</summary>
    public void Start()
    {
        _patience.Renew(Run);
        _startable = Run.Match;
    }

    /// <summary>Lets somebody else play for a while.</summary>
    public void LetVisit(Visitor visitor) => LetVisit(visitor, visitor.Visit);

    /// <summary>Tells what is wrong now.</summary>
    public void Tell(string finding) => findings.Add(Run.Host, finding, _visitor?.Trail);

    public void Dispose() => _run?.Dispose();

    private void LetVisit(Visitor visitor, Action<GameRun> visit)
    {
        _patience.Renew(Run);
        _visitor = visitor;
        visit(Run);
        _visitor = null;
        _patience.Renew(Run);
    }

    private bool IsAtBreak() => Run.Match is { Progress: > 0 } match && (match.IsPaused || match.Outcome is not null) && Run.Host.Front == Run.Host
        && Run.Host.FindAll<IAutoPlayable>().Exists(static view => view.IsActive() && view.GetOrder() > 0);

    private void OnStep(GameRun run)
    {
        _run = run;
        for (; _toldErrors < run.Errors.Count; _toldErrors++) Tell(run.Errors[_toldErrors]);
        display.Show(run.Host);
        trace?.Write(run);
        views.Look(run.Host);
        Looked?.Invoke(run);
        // A visitor has his own way of looking at ads, and his own patience.
        if (_visitor is not null) return;
        Pilot?.Steer(run);
        _boostTaker.Look(run);
        _adViewer.Look(run);
        _patience.Look(run);
    }

    private bool IsHeld()
    {
        if (_visitor is not null || GameFlowManager.IsScreenHeld()) return true;
        if (Pilot is not null && Run.Match is { Progress: > 0, IsPaused: false, Outcome: null }) return true;
        if (Run.Match == _startable || FocusOverlayHelper.IsActive) return false;
        var foremost = Run.Host.FindActive<IAutoPlayable>().Where(static view => view.IsActive()).MaxBy(static view => view.GetOrder());
        if (foremost is not HomeView || !foremost.IsReady()) return false;
        // The start button can be pressed a moment before the lobby has come to rest. Before the first match it is nothing but that button.
        _isHome = LobbyManager.Instance.IsQuiet || UserDataManager.Stage.TotalAttempt == 0;
        return true;
    }
}
