using System.Collections;
using Engine;

namespace Ostrel.Util;

/// <summary>A waiter with a budget of play time. It needs a <see cref="Reset"/> before each use.</summary>
public sealed class TimeoutCoroutineWaiter(float timeLimit)
{
    public bool IsWaiting { get; set; } = true;

    public float TimeLimit { get; set; } = timeLimit;

    public float RemaningTime { get; set; }

    /// <summary>True when the last wait ended because its time was used up.</summary>
    public bool IsTimeOut { get; set; }

    public void Signal() => IsWaiting = false;

    public void Reset()
    {
        IsWaiting = true;
        RemaningTime = TimeLimit;
    }

    public IEnumerator Wait()
    {
        while (IsWaiting && RemaningTime > 0)
        {
            RemaningTime -= Host.Current.Clock.DeltaTime;
            yield return null;
        }

        IsTimeOut = IsWaiting;
    }
}
