/*
 * Checks tweens and sequences: how they move things over time, loop, wait, stop and call back.
 * Tweens start by themselves once made, and the host's Step or Run carries them on, so a test
 * makes its tweens, lets time pass and compares places. Callbacks write into one shared list,
 * which shows their order and number and also that nothing was called. Further tests cover
 * routines that wait for tweens, setters that throw, and allocations.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Engine.Tests.Routines;

namespace Engine.Tests.Motion;

public sealed class TweenTests : IDisposable
{
    /// <summary>
    /// Fields are set in the order they stand, so the host is running before the object below is
    /// made.
    /// </summary>
    private readonly Host _host = TestHost.Start();
    private readonly Transform _thing = new SceneObject("thing").Transform;
    private readonly List<string> _told = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_tween_takes_its_time_to_the_frame_and_lands_exactly()
    {
        long doneIn = 0;
        _thing.MoveTo(new Vector3(0.1f, 0.7f, -3), 1).OnDone(() => doneIn = _host.Clock.Frame);
        _host.Run(0.5);
        // With no ease given, half the time covers three quarters of the way, as OutQuad does.
        Assert.Equal(0.7f * 0.75f, _thing.Position.Y, 1e-5);
        _host.Run(1);
        // Compared without tolerance: the last frame sets the target itself and not a sum that
        // comes near it.
        Assert.Equal(new Vector3(0.1f, 0.7f, -3), _thing.Position);
        Assert.Equal(60, doneIn);
    }

    [Fact]
    public void The_frame_that_starts_a_tween_still_shows_its_start()
    {
        var runner = _thing.SceneObject.Add<Runner>();
        runner.StartRoutine(Co_Move());
        _host.Step(0.25);
        // The routine makes its tween in the course of this step, whose 0.25 seconds don't count
        // for it; only the next step moves it to 0.25.
        Assert.Equal(0, _thing.Position.X);
        _host.Step(0.25);
        Assert.Equal(0.25f, _thing.Position.X);

        IEnumerator Co_Move()
        {
            yield return null;
            _thing.MoveXTo(1, 1).Ease(EEase.Linear);
        }
    }

    [Fact]
    public void Axes_move_on_their_own_and_places_count_in_the_world_or_in_the_parent()
    {
        var parent = new SceneObject("parent").Transform;
        parent.Position = new Vector3(10, 0, 0);
        // Takes the parent's place, so the object now stands at 10 in the world and at 0 in the
        // parent.
        _thing.SetParent(parent, keepWorldPlace: false);
        // Three tweens with different durations share one position, so each may write only its own
        // axis. World x 12 is 2 in the parent at 10, while y is given in the parent's space at
        // once.
        _thing.MoveXTo(12, 1);
        _thing.MoveLocalYTo(3, 0.5);
        _thing.MoveZTo(4, 1);
        _host.Run(1);
        Assert.Equal(new Vector3(2, 3, 4), _thing.LocalPosition);
    }

    [Fact]
    public void Turning_takes_the_short_way_and_spinning_all_of_it()
    {
        _thing.LocalEuler = new Vector3(0, 0, 350);
        _thing.TurnTo(new Vector3(0, 0, 10), 1).Ease(EEase.Linear);
        _host.Run(0.25);
        // From 350 to 10 the short way is 20 degrees through 360, a quarter of which is 5. The
        // long way would show 265 here.
        Assert.Equal(355, _thing.LocalEuler.Z, 1e-2);
        _host.Run(0.75);
        Assert.Equal(10, _thing.LocalEuler.Z, 1e-2);

        _thing.LocalEuler = Vector3.Zero;
        _thing.SpinTo(new Vector3(0, 720, 0), 1).Ease(EEase.Linear);
        _host.Run(0.25);
        // A quarter of two full turns. A turn by the short way wouldn't move at all, as 720
        // degrees end where they began.
        Assert.Equal(180, _thing.LocalEuler.Y, 1e-2);
        _host.Run(0.25);
        // After a full turn the angle may read as just above 0 or just below 360, so the
        // difference is compared and not the number.
        Assert.Equal(0, Space.DeltaAngle(0, _thing.LocalEuler.Y), 1e-2);
    }

    /// <summary>Where something stands that moves from 0 to 1 within a second, over and over.</summary>
    [Theory]
    [InlineData(ELoop.Restart, null, 2.25, 0.25f)]
    [InlineData(ELoop.Yoyo, null, 1.25, 0.75f)]
    [InlineData(ELoop.Incremental, null, 2.25, 2.25f)]
    [InlineData(ELoop.Restart, 2, 5, 1)]
    [InlineData(ELoop.Yoyo, 2, 5, 0)]
    [InlineData(ELoop.Incremental, 3, 5, 3)]
    public void Loops(ELoop kind, int? runs, double seconds, float place)
    {
        var tween = _thing.MoveXTo(1, 1).Ease(EEase.Linear).Loop(kind, runs);
        _host.Run(seconds);
        Assert.Equal(place, _thing.Position.X, 1e-4);
        // Without a number of runs the tween goes on for good. With one it ends at the place of
        // its last run: two runs of Yoyo end at 0, three of Incremental at 3.
        Assert.Equal(runs is not null, tween.IsOver);
    }

    [Fact]
    public void Delays_wait_for_the_start_value_and_may_count_real_time()
    {
        // Game time runs twice as fast, so the delay of 1 is over after 0.5 real seconds, while
        // the tween on real time needs the full second.
        _host.Clock.TimeScale = 2;
        _thing.MoveXTo(1, 1).Delay(1);
        var real = Tween.After(1, () => _told.Add("real"), realTime: true);
        _host.Run(0.4);
        // Moved during the delay. The tween reads its start only when the delay ends, so it goes
        // on from 0.5 and doesn't jump back to 0.
        _thing.Position = new Vector3(0.5f, 0, 0);
        _host.Run(0.1);
        Assert.Equal(0.5f, _thing.Position.X);
        Assert.False(real.IsOver);
        _host.Run(0.5);
        Assert.Equal(1, _thing.Position.X);
        Assert.Equal(["real"], _told);
    }

    [Fact]
    public void A_tween_can_be_paused_stopped_finished_and_restarted()
    {
        var tween = _thing.MoveXTo(1, 1).Ease(EEase.Linear).OnDone(() => _told.Add("done"));
        _host.Run(0.25);
        tween.Pause();
        _host.Run(5);
        Assert.Equal(0.25f, _thing.Position.X, 1e-4);
        tween.Resume();
        _host.Run(0.25);
        // Unlike Finish, Stop leaves the object where it is and doesn't call OnDone.
        tween.Stop();
        _host.Run(5);
        Assert.Equal(0.5f, _thing.Position.X, 1e-4);
        Assert.Empty(_told);

        tween.Restart();
        // No frame has run since: Restart puts the object back at its first start value at once,
        // even after a Stop.
        Assert.Equal(0, _thing.Position.X);
        _host.Run(0.25);
        Assert.Equal(0.25f, _thing.Position.X, 1e-4);
        tween.Finish();
        // The second call finds the tween over and does nothing, so "done" is noted once.
        tween.Finish();
        Assert.Equal(1, _thing.Position.X);
        Assert.Equal(["done"], _told);
    }

    [Theory]
    [InlineData("its object is destroyed")]
    [InlineData("stopped by its object")]
    [InlineData("all are stopped")]
    public void Everything_about_an_object_ends_silently_when(string what)
    {
        _thing.MoveXTo(1, 1).OnDone(Fail);
        // A plain number belongs to no object, so it has to be tied to one to end with it. Its
        // setter writes to the list, which would give away a tween that ran on.
        Tween.Number(0, 1, 1, _ => _told.Add("set")).TiedTo(_thing).OnDone(Fail);
        // The call would come after 0.5 seconds, well within the time run below. The sequence has
        // to end as a whole when the tween inside it goes.
        new Sequence().Append(_thing.ScaleTo(2, 0.5)).Call(Fail);
        _host.Step(0.1);
        // The step above has let the setter write; only what comes after the end counts.
        _told.Clear();
        if (what == "all are stopped") _host.Tweens.StopAll();
        else if (what == "stopped by its object") _thing.StopTweens();
        else _thing.SceneObject.Destroy();
        _host.Run(2);
        Assert.Empty(_told);

        static void Fail() => Assert.Fail("called after the end");
    }

    [Fact]
    public void A_sequence_keeps_its_order_within_one_long_frame_and_within_many()
    {
        // The same events in 1/60-second frames and in one of 10 seconds, which holds the whole
        // sequence.
        foreach (double frame in new[] { 1.0 / 60, 10 })
        {
            _told.Clear();
            _thing.Position = Vector3.Zero;
            // Join starts along with the move before it, so the call waits for the longer one and
            // comes at 1 second. The interval lasts to 1.5 and the last move to 2. Insert counts
            // from the start of the sequence and doesn't push the others back. In the long frame,
            // too, x must still be 1 at the call and not already 3.
            new Sequence()
                .Append(_thing.MoveXTo(1, 0.5))
                .Join(_thing.MoveYTo(5, 1))
                .Call(() => _told.Add($"moved to {_thing.Position.X} {_thing.Position.Y}"))
                .Interval(0.5)
                .Append(_thing.MoveXTo(3, 0.5))
                .Insert(0.25, Tween.After(0, () => _told.Add("inserted")))
                .OnDone(() => _told.Add($"done at {_thing.Position.X}"));
            // The little above 2 keeps rounding in the sum from dropping the last short frame.
            for (double t = 0; t < 2.01; t += frame) _host.Step(frame);
            Assert.Equal(["inserted", "moved to 1 5", "done at 3"], _told);
        }
    }

    /// <summary>
    /// One run takes 2 seconds, first x and then y. Yoyo plays the second run backwards, so after
    /// 2.5 seconds y has half a second of its way back behind it and x is still 1. Calls come only
    /// on the way forward: by 5.5 seconds the call was passed at 0.25, 3.75 and 4.25, but made
    /// twice.
    /// </summary>
    [Theory]
    [InlineData(ELoop.Restart, 2.5, 0.5f, 0, 2)]
    [InlineData(ELoop.Yoyo, 2.5, 1, 0.5f, 1)]
    [InlineData(ELoop.Yoyo, 3.5, 0.5f, 0, 1)]
    [InlineData(ELoop.Yoyo, 5.5, 1, 0.5f, 2)]
    public void A_sequence_loops_as_a_whole(ELoop kind, double seconds, float x, float y, int calls)
    {
        new Sequence()
            .Append(_thing.MoveXTo(1, 1).Ease(EEase.Linear))
            .Insert(0.25, Tween.After(0, () => _told.Add("called")))
            .Append(_thing.MoveYTo(1, 1).Ease(EEase.Linear))
            .Loop(kind);
        _host.Run(seconds);
        Assert.Equal((x, y), (MathF.Round(_thing.Position.X, 3), MathF.Round(_thing.Position.Y, 3)));
        Assert.Equal(calls, _told.Count);
    }

    [Fact]
    public void A_routine_waits_for_a_tween_and_is_not_held_by_a_stopped_one()
    {
        var runner = _thing.SceneObject.Add<Runner>();
        runner.StartRoutine(Co_Move());
        _host.Run(1.05);
        Assert.Equal(["moved to 1"], _told);
        // The second tween has just begun and now can't reach its end; the routine has to go on
        // all the same instead of waiting for good.
        _host.Tweens.StopAll();
        _host.Run(0.05);
        Assert.Equal(["moved to 1", "went on"], _told);

        IEnumerator Co_Move()
        {
            yield return _thing.MoveXTo(1, 1);
            _told.Add($"moved to {_thing.Position.X}");
            yield return _thing.MoveXTo(2, 1);
            _told.Add("went on");
        }
    }

    [Fact]
    public void A_failing_setter_ends_its_own_tween_only()
    {
        // A host of its own, so that the expected error is counted in a log nothing else writes
        // to.
        using var host = new Host();
        var other = new SceneObject("other").Transform;
        Tween.Number(0, 1, 1, _ => throw new InvalidOperationException("expected"));
        other.MoveXTo(1, 0.5);
        host.Run(1);
        Assert.Equal(1, other.Position.X);
        // One error for a whole second of frames: the tween is dropped at the first throw and not
        // tried again.
        Assert.Equal(1, host.Log.ErrorCount);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (int i = 0; i < 200; i++)
        {
            var thing = new SceneObject("thing").Transform;
            thing.MoveTo(Vector3.One, 1).Loop(ELoop.Yoyo);
            thing.TurnTo(new Vector3(0, 90, 0), 1).Loop(ELoop.Incremental);
            // Loops that don't end keep each tween busy throughout the measured second, and the
            // sequence passes its call and its restart several times in it. The run before the
            // measured one takes the costs of starting.
            new Sequence().Append(thing.ScaleTo(2, 0.1)).Call(static () => { }).Append(thing.ScaleTo(1, 0.1)).Loop(ELoop.Restart);
        }

        _host.Run(1);
        Assert.Equal(0, Allocations.Of(() => _host.Run(1)));
    }
}
