using Coilrun;
using Engine;
using Services;

namespace Desktop;

/// <summary>
/// Plays the way from the start into the first match on another thread, where nobody sees or hears it. The runtime compiles code when
/// it first runs, which took half of the start: most of it is compiled now while the window opens and the logo shows.
/// </summary>
internal sealed class Rehearsal : IDisposable
{
    private const double StepLength = 0.1; // seconds
    private const int MatchSteps = 30;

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
            while (GameFlowManager.Instance.FieldManager is null)
            {
                if (_isOver) return;
                host.Step(StepLength);
            }

            GameFlowManager.Instance.StartGame(static _ => { });
            for (int i = 0; i < MatchSteps && !_isOver; i++) host.Step(StepLength);
        }
        catch (Exception)
        {
            // The real run meets the same fault, and tells it.
        }
    }
}
