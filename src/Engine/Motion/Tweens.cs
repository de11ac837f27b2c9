namespace Engine.Motion;

/// <summary>All tweens that run. They move once a frame, after the routines, in the order in which they were started.</summary>
public sealed class Tweens(Host host)
{
    private readonly List<Tween> _running = [];
    private double _time;
    private double _unscaledTime;

    /// <summary>Ends every tween silently; everything stays where it is.</summary>
    public void StopAll()
    {
        foreach (var tween in _running) tween.Stop();
    }

    /// <summary>Ends every tween that moves something on this very object, or is tied to it.</summary>
    public void Stop(SceneObject target)
    {
        foreach (var tween in _running) tween.StopOn(target);
    }

    internal void Join(Tween tween)
    {
        tween.JoinedFrame = host.Clock.Frame;
        if (tween.IsListed) return;
        tween.IsListed = true;
        _running.Add(tween);
    }

    internal void Step()
    {
        var clock = host.Clock;
        double seconds = clock.Time - _time;
        double realSeconds = clock.UnscaledTime - _unscaledTime;
        (_time, _unscaledTime) = (clock.Time, clock.UnscaledTime);

        // Whoever joins during the pass begins next time.
        for (int i = 0, count = _running.Count; i < count; i++)
        {
            var tween = _running[i];
            if (tween.IsPart || tween.IsOver) continue;
            if (tween.OwnerLives == false) tween.Stop();
            else if (tween.JoinedFrame == clock.Frame) Advance(tween, 0, 0);
            else Advance(tween, seconds, realSeconds);
        }

        _running.RemoveAll(Leaves);
    }

    private static bool Leaves(Tween tween)
    {
        if (!tween.IsPart && !tween.IsOver) return false;
        tween.IsListed = false;
        return true;
    }

    private void Advance(Tween tween, double seconds, double realSeconds)
    {
        try
        {
            tween.Advance(seconds, realSeconds);
        }
        catch (Exception e) when (host.Survives(e, null))
        {
            tween.Stop();
        }
    }
}
