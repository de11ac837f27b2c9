using System.Collections;
using Engine;

namespace Ostrel.Util;

/// <summary>
/// Lets a routine wait until other code calls <see cref="Signal"/>, which is handed out as that code's done callback.
/// </summary>
public sealed class CoroutineWaiter
{
    private bool _isWait = true;

    /// <summary>Calls something that calls back, and waits for that.</summary>
    public static IEnumerator Call(Action<Action> step)
    {
        var waiter = new CoroutineWaiter();
        step(waiter.Signal);
        return waiter.Wait();
    }

    public void Signal() => _isWait = false;

    /// <summary>Ends after a signal, also one that came before. Then the waiter can be used again.</summary>
    public IEnumerator Wait()
    {
        while (_isWait) yield return null;
        _isWait = true;
    }

    /// <summary>Waits likewise, but no longer than so many real seconds.</summary>
    public IEnumerator Wait(float timeoutSec)
    {
        var clock = Host.Current.Clock;
        double end = clock.RealTime + timeoutSec;
        while (_isWait && clock.RealTime < end) yield return null;
        _isWait = true;
    }
}
