namespace Engine.Storage;

/// <summary>
/// A virus scanner or a backup has a file for some milliseconds. Where no frame is kept up, it is worth waiting for, but not for
/// long in all: who holds a file for good holds the player up only once.
/// </summary>
/// <param name="seconds">How long it waits in all.</param>
internal sealed class Patience(double seconds)
{
    // Between two tries.
    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(20);

    // What systems answer when another program has the file: Windows, also in three ways when it is to be replaced, Linux, macOS.
    private static readonly int[] Taken =
    [
        unchecked((int)0x80070020), unchecked((int)0x80070497), unchecked((int)0x80070498), unchecked((int)0x80070499), 11, 35,
    ];

    private int _triesLeft = (int)(seconds / Pause.TotalSeconds);

    public static bool IsTaken(Exception failure) => failure is IOException && Taken.Contains(failure.HResult);

    /// <summary>False when another try is in vain; otherwise it comes back when it's time for that.</summary>
    public bool Wait(Exception failure)
    {
        if (_triesLeft == 0 || !(IsTaken(failure) || IsGoing(failure))) return false;
        _triesLeft--;
#pragma warning disable RS0030 // The disk knows no other clock.
        Thread.Sleep(Pause);
#pragma warning restore RS0030
        return true;
    }

    // Windows denies access to a file that is about to go. Elsewhere who has no right to it doesn't get it by waiting.
    private static bool IsGoing(Exception failure) => failure is UnauthorizedAccessException && OperatingSystem.IsWindows();
}
