/*
 * Keeps waiting routines in three lists, one for each moment of a frame at which they can go on,
 * and resumes those whose wake frame and wake time have come. Start runs a routine's first stretch
 * at once; List then files it by what it waits for, and the pass of that kind takes it up.
 * BeginFrame has to come before a frame's passes, because the flags that it resets and the passes
 * set tell NextFrameFor what still lies ahead.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Runs all routines of a host, in the order in which they came to wait.</summary>
public sealed class RoutineRunner
{
    private readonly Host _host;
    private readonly List<Routine> _frame = [];
    private readonly List<Routine> _contacts = [];
    private readonly List<Routine> _endOfFrame = [];

    // Inner steps of stopped routines: a half-run routine object that is started again goes on inside them.
    private readonly ConditionalWeakTable<IEnumerator, List<IEnumerator>> _halfRun = [];

    private EWaitKind? _passing;
    private bool _contactsPassed;
    private bool _frameEnded = true;

    internal RoutineRunner(Host host) => _host = host;

    internal double Time => _host.Clock.Time;

    internal long NextFrame => _host.Clock.Frame + 1;

    internal Routine? Start(Component owner, IEnumerator routine)
    {
        if (owner.IsDestroyed || !owner.SceneObject.ActiveInHierarchy)
        {
            _host.Log.Warning($"[Engine.RoutineRunner.Start] {owner.GetType().Name} on {owner.Name} is not active, its routine doesn't start");
            return null;
        }

        // The steps go over to the new routine, so a later start can't take them up a second time;
        // without an entry they are null.
        if (_halfRun.TryGetValue(routine, out var steps)) _halfRun.Remove(routine);
        var started = new Routine(this, owner, routine, steps);
        (owner.SceneObject.Routines ??= []).Add(started);
        // Only after it is on its object's list, so that a stop during this first stretch already
        // finds it.
        started.GoOn();
        return started;
    }

    internal void Stop(Component owner, IEnumerator routine)
    {
        if (owner.SceneObject.Routines is not { } routines) return;
        // Backwards, because a stopped routine leaves this list while the loop runs.
        for (int i = routines.Count - 1; i >= 0; i--)
            if (routines[i].Owner == owner && routines[i].Outermost == routine) routines[i].Stop();
    }

    internal void StopAll(Component owner)
    {
        if (owner.SceneObject.Routines is not { } routines) return;
        for (int i = routines.Count - 1; i >= 0; i--)
            if (routines[i].Owner == owner) routines[i].Stop();
    }

    internal void StopAll(SceneObject owner)
    {
        if (owner.Routines is not { } routines) return;
        while (routines.Count > 0) routines[^1].Stop();
    }

    internal void BeginFrame()
    {
        _contactsPassed = false;
        _frameEnded = false;
    }

    internal void PassContacts()
    {
        _contactsPassed = true;
        Pass(_contacts, EWaitKind.Contacts);
    }

    internal void PassFrame() => Pass(_frame, EWaitKind.Frame);

    internal void PassEndOfFrame()
    {
        _frameEnded = true;
        Pass(_endOfFrame, EWaitKind.EndOfFrame);
    }

    internal bool Survives(Exception e, Component owner) => _host.Survives(e, owner);

    /// <summary>The next frame that still has this moment ahead of it.</summary>
    internal long NextFrameFor(EWaitKind kind)
    {
        long now = _host.Clock.Frame;
        bool stillToCome = kind switch
        {
            EWaitKind.Contacts => !_contactsPassed && !_frameEnded,
            EWaitKind.EndOfFrame => !_frameEnded,
            _ => false,
        };
        // In frame 10 a wait for the end of frame gives 10 before PassEndOfFrame and 11 from its
        // start on, as the flag is set before the routines run.
        return stillToCome ? now : now + 1;
    }

    internal void List(Routine routine)
    {
        // In its own pass it keeps the place that it has.
        if (routine.IsListed && _passing == routine.WaitsFor) return;
        routine.IsListed = true;
        ListFor(routine.WaitsFor).Add(routine);
    }

    /// <summary>
    /// The key is the outermost step, the object that Start looks up, so the list must not be
    /// empty.
    /// </summary>
    internal void Keep(List<IEnumerator> steps) => _halfRun.AddOrUpdate(steps[0], steps);

    private List<Routine> ListFor(EWaitKind kind) => kind switch
    {
        EWaitKind.Contacts => _contacts,
        EWaitKind.EndOfFrame => _endOfFrame,
        _ => _frame,
    };

    private void Pass(List<Routine> list, EWaitKind kind)
    {
        _passing = kind;
        long frame = _host.Clock.Frame;
        double time = Time;
        int kept = 0;
        // Routines listed during the pass land behind this count and wait for the next one.
        int count = list.Count;
        for (int i = 0; i < count; i++)
        {
            var routine = list[i];
            if (routine.IsOver) continue;
            if (routine.WakeFrame <= frame && routine.WakeTime <= time)
            {
                routine.GoOn();
                if (routine.IsOver) continue;
                if (routine.WaitsFor != kind)
                {
                    // Kind Routine stands in none of the lists. Were it still marked as listed,
                    // List would skip it when it comes back within this same pass, and it would
                    // never wake.
                    routine.IsListed = routine.WaitsFor != EWaitKind.Routine;
                    continue;
                }
            }

            list[kept++] = routine;
        }

        _passing = null;
        if (kept == count) return;
        // Closes only the gap: with 5 at the start, 4 kept and 2 added meanwhile, one entry goes
        // and 6 stay in order.
        list.RemoveRange(kept, count - kept);
    }
}
