using System.Collections;

namespace Engine;

/// <summary>A running routine: the handle by which it is awaited and stopped.</summary>
public sealed class Routine
{
    private readonly RoutineRunner _runner;

    // All steps, the outermost first. Most routines are one step and get by without the list.
    private List<IEnumerator>? _steps;
    private IEnumerator _innermost;
    private List<Routine>? _awaitedBy;

    /// <param name="runner">Runs it.</param>
    /// <param name="owner">Whose end is also its end.</param>
    /// <param name="outermost">The routine object it was started with.</param>
    /// <param name="steps">All that this object was in the middle of when it was stopped.</param>
    internal Routine(RoutineRunner runner, Component owner, IEnumerator outermost, List<IEnumerator>? steps)
    {
        _runner = runner;
        _steps = steps;
        _innermost = steps?[^1] ?? outermost;
        (Owner, Outermost) = (owner, outermost);
    }

    /// <summary>True once it has run to its end or was stopped.</summary>
    public bool IsOver { get; private set; }

    /// <summary>It ended by a failure, which has been logged.</summary>
    public bool HasFailed { get; private set; }

    internal Component Owner { get; }

    internal EWaitKind WaitsFor { get; private set; }

    /// <summary>The first frame in which it may go on.</summary>
    internal long WakeFrame { get; private set; }

    /// <summary>The play time before which it doesn't go on.</summary>
    internal double WakeTime { get; private set; }

    /// <summary>True while it stands in a list of the runner.</summary>
    internal bool IsListed { get; set; }

    /// <summary>The routine object it was started with.</summary>
    internal IEnumerator Outermost { get; }

    /// <summary>Ends it silently. A step that is running finishes, then it never goes on.</summary>
    public void Stop()
    {
        if (IsOver) return;
        if (_steps is { Count: > 1 }) _runner.Keep(_steps);
        End(goOnNow: false);
    }

    /// <summary>Runs up to the next wait that isn't over yet.</summary>
    internal void GoOn()
    {
        while (!IsOver)
        {
            bool more;
            try
            {
                more = _innermost.MoveNext();
            }
            catch (Exception e) when (_runner.Survives(e, Owner))
            {
                HasFailed = true;
                End(goOnNow: true);
                return;
            }

            if (IsOver) return;
            if (!more && _steps is not { Count: > 1 })
            {
                End(goOnNow: true);
                return;
            }

            if (more)
            {
                if (MustWaitFor(_innermost.Current)) return;
            }
            else
            {
                _steps!.RemoveAt(_steps.Count - 1);
                _innermost = _steps[^1];
            }
        }
    }

    private bool MustWaitFor(object? what)
    {
        // Nearly every wait is this one, so it gets by without the rest.
        if (what is null && IsListed && WaitsFor == EWaitKind.Frame)
        {
            WakeFrame = _runner.NextFrame;
            WakeTime = double.NegativeInfinity;
            return true;
        }

        switch (what)
        {
            case IEnumerator nested:
                (_steps ??= [Outermost]).Add(nested);
                _innermost = nested;
                return false;
            case Routine { IsOver: true }:
                return false;
            case Routine other:
                WaitsFor = EWaitKind.Routine;
                (other._awaitedBy ??= []).Add(this);
                return true;
            case Wait wait:
                WaitForFrame(wait.Kind, wait.Duration);
                return true;
            default:
                WaitForFrame(EWaitKind.Frame, 0);
                return true;
        }
    }

    private void WaitForFrame(EWaitKind kind, double seconds)
    {
        WaitsFor = kind;
        WakeFrame = _runner.NextFrameFor(kind);
        WakeTime = seconds > 0 ? _runner.Time + seconds : double.NegativeInfinity;
        _runner.List(this);
    }

    private void End(bool goOnNow)
    {
        IsOver = true;
        Owner.SceneObject.Routines?.Remove(this);
        if (_awaitedBy is null) return;
        foreach (var waiting in _awaitedBy)
        {
            if (waiting.IsOver) continue;
            // Whoever awaited a stopped routine goes on too, but not in the middle of the call that stopped it.
            if (goOnNow) waiting.GoOn();
            else waiting.WaitForFrame(EWaitKind.Frame, 0);
        }
    }
}
