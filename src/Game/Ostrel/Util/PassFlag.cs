using System.Collections;
using Engine;

namespace Ostrel.Util;

/// <summary>The result of something that is still to come, and waits for it.</summary>
public sealed class PassFlag
{
    public enum EResult
    {
        None = 0,
        Timeout = 1,
        Succeed = 2,
        Failed = 3,
    }

    public EResult Result { get; private set; }

    public bool IsPassed => Result == EResult.Succeed;

    public void Reset() => Result = EResult.None;

    public void SetPassed(bool succeedOrFailed) => Result = succeedOrFailed ? EResult.Succeed : EResult.Failed;

    /// <summary>Waits for a result and writes a line in every frame without one.</summary>
    public IEnumerator Wait(string? log)
    {
        while (Result == EResult.None)
        {
            if (log is not null) Host.Current.Log.Info(log);
            yield return null;
        }
    }

    /// <summary>The same with a limit in real time, after which the result is a time-out.</summary>
    public IEnumerator Wait(float timeoutSec, string? log)
    {
        var clock = Host.Current.Clock;
        double end = clock.RealTime + timeoutSec;
        while (Result == EResult.None)
        {
            if (clock.RealTime >= end)
            {
                Result = EResult.Timeout;
                yield break;
            }

            if (log is not null) Host.Current.Log.Info(log);
            yield return null;
        }
    }
}
