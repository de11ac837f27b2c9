using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Hears when the system asks the program to end: a polite kill, a logout, a closed terminal. The game then ends as if its window
/// had been closed.
/// </summary>
internal sealed class EndRequest : IDisposable
{
    private static readonly TimeSpan LongestEnding = TimeSpan.FromSeconds(4);

    private readonly ManualResetEventSlim _isMade = new();
    private readonly ManualResetEventSlim _hasEnded = new();
    private readonly PosixSignalRegistration[] _signals;

    public EndRequest() => _signals =
    [
        PosixSignalRegistration.Create(PosixSignal.SIGTERM, Keep),
        PosixSignalRegistration.Create(PosixSignal.SIGHUP, Keep),
        PosixSignalRegistration.Create(PosixSignal.SIGINT, Keep),
    ];

    public bool IsMade => _isMade.IsSet;

    /// <summary>Sleeps for so long, or until the request comes.</summary>
    public void Await(TimeSpan longest) => _isMade.Wait(longest);

    public void Dispose()
    {
        _hasEnded.Set();
        foreach (var signal in _signals) signal.Dispose();
    }

    private void Keep(PosixSignalContext signal)
    {
        signal.Cancel = true;
        _isMade.Set();
        // Windows ends the program as soon as this returns, saved or not.
        if (OperatingSystem.IsWindows()) _hasEnded.Wait(LongestEnding);
    }
}
