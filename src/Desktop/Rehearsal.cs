using Coilrun;
using Coilrun.Lobby;
using Coilrun.Mission;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Services;

namespace Desktop;

/// <summary>
/// Plays the start, a first match and the lobby's tabs on another thread, where nobody sees or hears it. The runtime compiles code when
/// it first runs, which took half of the start: most of it is compiled now while the window opens and the logo shows.
/// </summary>
internal sealed class Rehearsal : IDisposable
{
    private const double StepLength = 0.1; // seconds
    private const int ManyMatches = 100;

    // Where most is to be seen at once.
    private static readonly ELobbyButtonType[] Tabs =
        [ELobbyButtonType.CustomShop, ELobbyButtonType.Shop, ELobbyButtonType.Talent, ELobbyButtonType.Home];

    private readonly Thread _thread;
    private volatile bool _isOver;

    public Rehearsal()
    {
        _thread = new Thread(Run) { IsBackground = true };
        _thread.Start();
    }

    /// <summary>Waits for its last step: the libraries that it uses must not be gone before.</summary>
    public void Dispose()
    {
        _isOver = true;
        _thread.Join();
    }

    private void Run()
    {
        try
        {
            using var host = new Host(new HostOptions { FailuresStop = true });
            Boot.Start(new OutsideServices());
            while (!_isOver && GameFlowManager.Instance.FieldManager is null) host.Step(StepLength);
            Play(host, 3, static () => GameFlowManager.Instance.StartGame(static _ => { }));
            // By then he finds everything in the lobby, and nobody guides him any more.
            UserDataManager.Stage.SetTotalAttemptCount_Cheat(ManyMatches);
            UserDataManager.Achievement.SkipOnboardingForCheat();
            MissionManager.Instance.SkipOnboardingForCheat();
            Play(host, 1, static () => GameFlowManager.Instance.EnterLobby());
            foreach (var tab in Tabs) Play(host, 0.5, () => LobbyManager.Instance.SetMenu(tab));
        }
        catch (Exception)
        {
            // The real run meets the same fault, and tells it.
        }
    }

    private void Play(Host host, double seconds, Action open)
    {
        if (_isOver) return;
        open();
        for (double left = seconds; left > 0 && !_isOver; left -= StepLength) host.Step(StepLength);
    }
}
