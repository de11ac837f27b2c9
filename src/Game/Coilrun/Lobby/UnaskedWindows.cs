using System.Collections;
using Engine;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>
/// Sees to it that nobody who comes home has to close more than two windows in a row that he didn't ask for. What finds no room
/// waits for his next visit. What opens because he pressed something there he asked for.
/// </summary>
public sealed class UnaskedWindows
{
    public const int Most = 2;
    private const double Pause = 10; // seconds after which the next window is no longer one in a row

    private int _count;
    private double _end;

    /// <summary>Whether another window may open.</summary>
    public bool HasRoom => _count < Most || Host.Current.Clock.RealTime > _end + Pause;

    /// <summary>To be called when the player comes home.</summary>
    public void Begin() => (_count, _end) = (0, double.PositiveInfinity);

    /// <summary>To be called when everything that greets him is over.</summary>
    public void End() => _end = Host.Current.Clock.RealTime;

    /// <summary>Counts what shows in any case, as the prizes of a victory or a guide that has to be followed.</summary>
    public void Add() => _count++;

    /// <summary>Makes room for one that follows by itself on the one that shows.</summary>
    /// <returns>False when there is none.</returns>
    public bool TryAddNext()
    {
        // The one that shows is counted when it is closed.
        if (_count + 2 > Most) return false;
        _count++;
        return true;
    }

    /// <summary>Lets something show if there is room for it.</summary>
    /// <param name="show">Calls back when the player has closed it, or at once when nothing is due.</param>
    /// <param name="windows">How many he has to close then. What takes all the room comes alone.</param>
    public IEnumerator Co_Show(Action<Action> show, int windows = 1)
    {
        if (_count + windows > Most) yield break;
        bool isClosed = false;
        show(() => isClosed = true);
        if (isClosed) yield break;
        yield return CoroutineUtil.WaitUntil(() => isClosed);
        _count += windows;
    }
}
