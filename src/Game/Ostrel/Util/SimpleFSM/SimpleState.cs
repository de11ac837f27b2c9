/*
 * Gives a state its life cycle: SimpleStateMachine calls Init, Start, Update, Finish and Release,
 * and each passes on to the underscore hook that a subclass overrides. Init hands in the component
 * that runs the state's routines and the callback through which ChangeState reaches the machine.
 * Release takes both away, after which ChangeState does nothing.
 */
using System.Collections;
using Engine;

namespace Ostrel.Util.SimpleFSM;

/// <summary>One state of a machine. What it does stands in the hooks with an underscore.</summary>
public abstract class SimpleState<T>
    where T : notnull
{
    private Component? _coroutineOwner;
    private Action<T, object?>? _onChangeState;

    public abstract T StateKey { get; }

    /// <summary>
    /// Releases first, so _Release also runs before the very first _Init and must cope with fields
    /// that were never set.
    /// </summary>
    public void Init(Component? coroutineOwner, Action<T, object?> onChangeState, object? initParam = null)
    {
        Release();
        _coroutineOwner = coroutineOwner;
        _onChangeState = onChangeState;
        _Init(initParam);
    }

    /// <summary>
    /// Both references go before the hook runs, so a ChangeState from within _Release leads
    /// nowhere.
    /// </summary>
    public void Release()
    {
        _coroutineOwner = null;
        _onChangeState = null;
        _Release();
    }

    public void Start(T? preStateKey, object? startParam = null) => _Start(preStateKey, startParam);

    public void Finish(T nextStateKey) => _Finish(nextStateKey);

    public void Update() => _Update();

    /// <summary>Asks the machine for another state.</summary>
    protected void ChangeState(T key, object? param = null) => _onChangeState?.Invoke(key, param);

    /// <summary>
    /// The routine runs on the owner, so leaving the state doesn't end it by itself; whoever keeps
    /// the handle stops it, for instance in _Finish.
    /// </summary>
    protected Routine? StartCoroutine(IEnumerator routine)
    {
        if (!_coroutineOwner.IsGone()) return _coroutineOwner.StartRoutine(routine);
        Host.Current.Log.Error("[SimpleFSM.SimpleState.StartCoroutine] 코루틴을 사용할 수 있는 상태가 아닙니다.");
        return null;
    }

    /// <summary>Stops the routine of the handle and puts a new one, or none, in its place.</summary>
    protected void SwapCoroutine(ref Routine? handle, IEnumerator? routine)
    {
        // Checked before the handle is touched: without an owner the old routine and its handle
        // stay as they are.
        if (_coroutineOwner.IsGone())
        {
            Host.Current.Log.Error("[SimpleFSM.SimpleState.SwapCoroutine] 코루틴을 사용할 수 있는 상태가 아닙니다.");
            return;
        }

        handle?.Stop();
        handle = routine is null ? null : _coroutineOwner.StartRoutine(routine);
    }

    protected void StopCoroutine(Routine? handle)
    {
        if (!_coroutineOwner.IsGone()) handle?.Stop();
    }

    protected void ReleaseCoroutine(ref Routine? handle)
    {
        StopCoroutine(handle);
        handle = null;
    }

    protected virtual void _Init(object? initParam)
    {
    }

    protected virtual void _Release()
    {
    }

    protected virtual void _Start(T? preStateKey, object? startParam)
    {
    }

    protected virtual void _Finish(T nextStateKey)
    {
    }

    protected virtual void _Update()
    {
    }
}
