using Coilrun;
using Coilrun.Lobby;
using Coilrun.Mission;
using Coilrun.UserData;
using Engine;
using Engine.Lettering;
using Engine.Overlay;
using Ostrel.BuildTools;
using Ostrel.Statics;
using Services;

namespace Desktop;

/// <summary>
/// Plays the start, a first match and the lobby's tabs on other threads, where nobody sees or hears it. The runtime compiles code when
/// it first runs, which took half of the start: most of it is compiled now while the window opens and the logo shows.
/// </summary>
internal sealed class Rehearsal : IDisposable
{
    private const double StepLength = 0.1; // seconds
    private const int ManyMatches = 100;

    // Where most is to be seen at once.
    private static readonly ELobbyButtonType[] Tabs =
        [ELobbyButtonType.CustomShop, ELobbyButtonType.Shop, ELobbyButtonType.Talent, ELobbyButtonType.Home];

    private readonly Thread[] _threads;
    private volatile bool _isOver;

    public Rehearsal()
    {
        _threads = [Start(PlayAhead), Start(ReadPicture), Start(SetText)];
        // Where no window opens, nobody else comes to end it.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Dispose();
    }

    /// <summary>Waits for its last step: the libraries that it uses must not be gone before.</summary>
    public void Dispose()
    {
        _isOver = true;
        foreach (var thread in _threads) thread.Join();
    }

    private static Thread Start(Action play)
    {
        var thread = new Thread(() => Try(play)) { IsBackground = true };
        thread.Start();
        return thread;
    }

    private static void Try(Action play)
    {
        try
        {
            play();
        }
        catch (Exception)
        {
            // The real run meets the same fault, and tells it.
        }
    }

    // The libraries for pictures and texts begin slowly, and the logo needs both.
    private static void ReadPicture()
    {
        using var host = new Host();
        host.Content.Get<Picture>("Icons/star");
    }

    private static void SetText()
    {
        using var host = new Host();
        host.Texts.Set(new TextRequest("Ostrel", 44));
    }

    private void PlayAhead()
    {
        using var host = new Host(new HostOptions { FailuresStop = true });
        // Whoever is asked from here would take it for a player's computer.
        BuildSetting.ForgetAll();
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

    private void Play(Host host, double seconds, Action open)
    {
        if (_isOver) return;
        open();
        for (double left = seconds; left > 0 && !_isOver; left -= StepLength) host.Step(StepLength);
    }
}
