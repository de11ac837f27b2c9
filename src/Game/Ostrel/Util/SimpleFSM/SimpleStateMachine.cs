/*
 * Runs states by key: Init takes a map and binds its states to the owner and to ChangeState,
 * Update drives the current one, and Release lets everything go. States ask for a change through
 * the same ChangeState that outside callers use. Without a map a change only logs an error.
 */
using Engine;

namespace Ostrel.Util.SimpleFSM;

/// <summary>Keeps one of several keyed states current and passes the frames on to it.</summary>
public class SimpleStateMachine<T>
    where T : notnull
{
    private Dictionary<T, SimpleState<T>?>? _stateSet;
    private SimpleState<T>? _currentState;

    public bool IsInited { get; private set; }

    public virtual SimpleState<T>? CurrentState => _currentState;

    /// <summary>
    /// For a value type default is a real value, such as 0 for int, so only CurrentState tells
    /// whether a state is current.
    /// </summary>
    public virtual T? CurrentStateKey => _currentState is null ? default : _currentState.StateKey;

    /// <summary>Takes the states over. None is current until the first change.</summary>
    public virtual void Init(Dictionary<T, SimpleState<T>?>? stateSet, Component? coroutineOwner, object? initParam = null)
    {
        // Empties the map held so far, so handing in that same map again would leave no states to
        // set up.
        Release();
        if (stateSet is null)
        {
            Error("Init", "사용할 상태가 하나도 없습니다.");
            return;
        }

        if (coroutineOwner.IsGone())
        {
            Error("Init", "coroutineOwner 가 없습니다. 상태 내부에서 코루틴을 사용하지 못할 수 있습니다.");
            return;
        }

        _stateSet = stateSet;
        foreach (var state in stateSet.Values) state?.Init(coroutineOwner, ChangeState, initParam);
        IsInited = true;
    }

    public virtual void Update() => _currentState?.Update();

    /// <summary>Lets go of all states and empties the map that was handed in.</summary>
    public virtual void Release()
    {
        IsInited = false;
        // The current state gets no Finish here, only Release like the others.
        _currentState = null;
        if (_stateSet is null) return;
        foreach (var state in _stateSet.Values) state?.Release();
        _stateSet.Clear();
        _stateSet = null;
    }

    public virtual void ChangeState(T key, object? param = null)
    {
        if (_stateSet is null)
        {
            Error("ChangeState", "사용할 상태가 하나도 없습니다.");
        }
        else if (!_stateSet.TryGetValue(key, out var next))
        {
            Error("ChangeState", $"변경할 상태를 찾을 수 없습니다. 변경할 상태: {key}");
        }
        else if (next is null)
        {
            Error("ChangeState", $"변경할 상태가 정상이 아닙니다. 변경할 상태: {key}");
        }
        else
        {
            // Read before the switch, as Start needs the key that was left. Start comes after the
            // assignment, so a ChangeState from within _Start finishes the new state. Changing to
            // the current key finishes and starts it again.
            var previousKey = CurrentStateKey;
            _currentState?.Finish(next.StateKey);
            _currentState = next;
            next.Start(previousKey, param);
        }
    }

    private static void Error(string function, string text) =>
        Host.Current.Log.Error($"[SimpleFSM.SimpleStateMachine.{function}] {text}");
}
