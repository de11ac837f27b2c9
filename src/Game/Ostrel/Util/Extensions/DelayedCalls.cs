/*
 * Runs an action after a delay through a routine on its owner, whose handle Schedule keeps under
 * owner and method name so that Cancel and CancelAll can stop it.
 */
using System.Collections;
using Engine;

namespace Ostrel.Util;

/// <summary>The calls by name that wait on one component.</summary>
internal sealed class DelayedCalls : Component
{
    private readonly Dictionary<(Component Owner, string Method), Routine?> _waiting = [];

    public static DelayedCalls Of(Component owner) => owner.Get<DelayedCalls>() ?? owner.SceneObject.Add<DelayedCalls>();

    public void Cancel(Component owner, string method)
    {
        if (_waiting.Remove((owner, method), out var call)) call?.Stop();
    }

    public void CancelAll(Component owner)
    {
        foreach (var (key, call) in _waiting)
        {
            if (key.Owner != owner) continue;
            call?.Stop();
            // Dictionary allows Remove while it is being enumerated; adding an entry inside this
            // loop would make it throw.
            _waiting.Remove(key);
        }
    }

    public void Schedule(Component owner, string method, float time, Action call) =>
        _waiting[(owner, method)] = owner.StartRoutine(Co_Call(time, call));

    private static IEnumerator Co_Call(float time, Action call)
    {
        yield return Wait.Seconds(time);
        call();
    }
}
