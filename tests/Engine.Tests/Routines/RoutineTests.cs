/*
 * Checks when waiting routines go on within a frame, what ends them and what they cost. A test
 * starts iterator methods on a Runner, drives the host by hand with Step or Run, and compares
 * frame numbers or the lines gathered in _told with the expected ones. A routine runs up to its
 * first wait before any step is made, which is frame 0; the first step is frame 1. The host has to
 * be there before a Runner is created, which the field initializer sees to for each test case.
 */
using System.Collections;

namespace Engine.Tests.Routines;

public sealed class RoutineTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private readonly List<string> _told = [];

    public void Dispose() => _host.Dispose();

    /// <summary>In which frame each wait lets a routine go on that began before frame 1.</summary>
    [Theory]
    [InlineData("nothing", 1)]
    [InlineData("end of frame", 1)]
    [InlineData("contacts", 1)]
    [InlineData("0 seconds", 1)]
    [InlineData("half a second", 30)]
    [InlineData("an empty routine", 0)]
    [InlineData("a routine of two frames", 2)]
    [InlineData("a running routine of two frames", 2)]
    [InlineData("a routine that is over", 0)]
    public void Each_wait_ends_in_its_frame(string wait, long frame)
    {
        var runner = Runner.Create();
        // Stays -1 if the routine doesn't go on within the 60 steps, which sets that apart from
        // going on in frame 0.
        long wentOn = -1;
        runner.StartRoutine(Co_Wait());
        for (int i = 0; i < 60; i++) _host.Step(1.0 / 60);
        Assert.Equal(frame, wentOn);

        IEnumerator Co_Wait()
        {
            // Co_Frames(0) ends without a yield, so the outer routine gets past this line before
            // the first step and notes frame 0. For half a second, 29 steps make 0.4833 seconds,
            // too few, and 30 make 0.5, hence frame 30.
            yield return wait switch
            {
                "nothing" => null,
                "end of frame" => Wait.EndOfFrame,
                "contacts" => Wait.Contacts,
                "0 seconds" => Wait.Seconds(0),
                // A hair less, since sixtieths don't add up exactly.
                "half a second" => Wait.Seconds(0.4999),
                "an empty routine" => Co_Frames(0),
                "a routine of two frames" => Co_Frames(2),
                "a running routine of two frames" => runner.StartRoutine(Co_Frames(2)),
                _ => runner.StartRoutine(Co_Frames(0)),
            };
            wentOn = _host.Clock.Frame;
        }
    }

    [Fact]
    public void Moments_of_one_frame_come_in_their_order()
    {
        var runner = Runner.Create();
        runner.SceneObject.Add<Teller>().Told = _told;
        // Started in another order than the expected one, so the list comes out right by the
        // moments of the frame and not by the order of starting.
        runner.StartRoutine(Co_Tell("end", Wait.EndOfFrame));
        runner.StartRoutine(Co_Tell("routine", null));
        runner.StartRoutine(Co_Tell("contacts", Wait.Contacts));
        _host.Step(0.1);
        Assert.Equal(["contacts", "start", "update", "routine", "late", "end"], _told);
    }

    [Fact]
    public void Waits_begun_inside_a_frame_take_what_is_still_to_come_of_it()
    {
        var runner = Runner.Create();
        runner.StartRoutine(Co_Chain());
        // The second wait for the end is begun at the end of frame 1 and so takes that of frame 2.
        // Contacts come early in a frame: waits for them begun after the end of frame 2 or among
        // the routines of frame 4 are met in frames 3 and 5.
        _host.Run(0.2);
        Assert.Equal(["routine 1", "end 1", "end 2", "contacts 3", "routine 4", "contacts 5"], _told);

        IEnumerator Co_Chain()
        {
            yield return null;
            Tell("routine");
            yield return Wait.EndOfFrame;
            Tell("end");
            yield return Wait.EndOfFrame;
            Tell("end");
            yield return Wait.Contacts;
            Tell("contacts");
            // The next frame is never this one, even though its routines are still to come.
            yield return null;
            Tell("routine");
            yield return Wait.Contacts;
            Tell("contacts");
        }

        void Tell(string what) => _told.Add($"{what} {_host.Clock.Frame}");
    }

    [Fact]
    public void A_stopped_step_finishes_and_what_starts_after_the_stop_lives()
    {
        var runner = Runner.Create();
        runner.StartRoutine(Co_StopAll());
        _host.Run(0.2);
        Assert.Equal(["still running", "later"], _told);

        IEnumerator Co_StopAll()
        {
            yield return null;
            // Stops the routine that makes this call, too. Its code still runs to the next yield,
            // so "still running" is told, but it isn't resumed after that.
            runner.StopRoutines();
            runner.StartRoutine(Co_Tell("later", null));
            _told.Add("still running");
            yield return null;
            _told.Add("never");
        }
    }

    [Theory]
    [InlineData("stopped by its handle")]
    [InlineData("stopped by its routine object")]
    [InlineData("object deactivated")]
    [InlineData("parent deactivated")]
    [InlineData("object destroyed")]
    [InlineData("component destroyed")]
    public void A_routine_ends_silently_with(string end)
    {
        var parent = new SceneObject("parent");
        var runner = new SceneObject("child", parent.Transform).Add<Runner>();
        var routine = Co_Tell("never", null);
        var handle = runner.StartRoutine(routine);
        switch (end)
        {
            case "stopped by its handle": runner.StopRoutine(handle); break;
            case "stopped by its routine object": runner.StopRoutine(routine); break;
            case "object deactivated": runner.SceneObject.SetActive(false); break;
            case "parent deactivated": parent.SetActive(false); break;
            case "object destroyed": runner.SceneObject.Destroy(); break;
            default: runner.Destroy(); break;
        }

        // With the parent on again, a routine that was only held up by it would go on; the empty
        // list shows that it had ended.
        parent.SetActive(true);
        _host.Run(0.1);
        Assert.Empty(_told);
        Assert.True(handle!.IsOver);
    }

    [Fact]
    public void Switching_off_only_the_component_leaves_its_routines_running()
    {
        var runner = Runner.Create();
        runner.StartRoutine(Co_Tell("told", null));
        runner.Enabled = false;
        _host.Step(0.1);
        Assert.Equal(["told"], _told);
    }

    [Fact]
    public void On_an_inactive_object_nothing_starts()
    {
        var runner = Runner.Create();
        runner.SceneObject.SetActive(false);
        Assert.Null(runner.StartRoutine(Co_Tell("never", null)));
        // A start refused while inactive must not be made up for on activation, so the object gets
        // its frames after all.
        runner.SceneObject.SetActive(true);
        _host.Run(0.1);
        Assert.Empty(_told);
    }

    [Fact]
    public void A_half_run_routine_object_goes_on_inside_its_inner_wait()
    {
        var runner = Runner.Create();
        var routine = Co_Outer();
        runner.StartRoutine(routine);
        _host.Step(0.1);
        // Co_Inner has told "inner 1" and stands at its second yield. Deactivating ends the run,
        // but the iterator objects keep their place.
        runner.SceneObject.SetActive(false);
        _host.Step(0.1);
        runner.SceneObject.SetActive(true);
        // The current value of this iterator is still the half-run Co_Inner, which has to end
        // before Co_Outer moves on. Moving Co_Outer at once would tell "outer" without "inner 2".
        runner.StartRoutine(routine);
        _host.Run(0.2);
        Assert.Equal(["inner 1", "inner 2", "outer"], _told);

        IEnumerator Co_Outer()
        {
            yield return Co_Inner();
            _told.Add("outer");
        }

        IEnumerator Co_Inner()
        {
            yield return null;
            _told.Add("inner 1");
            yield return null;
            _told.Add("inner 2");
        }
    }

    [Fact]
    public void Who_awaits_a_stopped_routine_is_not_held_for_ever()
    {
        var runner = Runner.Create();
        var other = Runner.Create("other");
        var awaited = other.StartRoutine(Co_Endless());
        runner.StartRoutine(Co_Tell("went on", awaited));
        _host.Step(0.1);
        other.SceneObject.SetActive(false);
        // The awaited routine has been stopped, but the one waiting for it goes on only in the
        // next step.
        Assert.Empty(_told);
        _host.Step(0.1);
        Assert.Equal(["went on"], _told);

        static IEnumerator Co_Endless()
        {
            while (true) yield return null;
        }
    }

    [Fact]
    public void A_routine_that_fails_ends_alone()
    {
        using var host = new Host();
        var runner = Runner.Create();
        runner.StartRoutine(Co_Fail());
        runner.StartRoutine(Co_Tell("told", null));
        host.Step(0.1);
        // A second step shows that the failed routine isn't run again: the error count stays at 1.
        host.Step(0.1);
        Assert.Equal(["told"], _told);
        Assert.Equal(1, host.Log.ErrorCount);

        static IEnumerator Co_Fail()
        {
            yield return null;
            throw new InvalidOperationException("expected");
        }
    }

    [Fact]
    public void Waiting_allocates_nothing()
    {
        var runner = Runner.Create();
        // Half of the routines wait frame by frame, half by time. None ends during the 200 steps,
        // which make up only 0.2 seconds.
        for (int i = 0; i < 1000; i++) runner.StartRoutine(i % 2 == 0 ? Co_Frames(int.MaxValue) : Co_Sleep());
        // Steps without counting first, so that one-time allocations fall before the measurement.
        for (int i = 0; i < 100; i++) _host.Step(0.001);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) _host.Step(0.001);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static IEnumerator Co_Sleep()
        {
            yield return Wait.Seconds(1000);
        }
    }

    private static IEnumerator Co_Frames(int count)
    {
        for (int i = 0; i < count; i++) yield return null;
    }

    private IEnumerator Co_Tell(string what, object? wait)
    {
        // A null wait lasts until the routines of the next frame; a handle from StartRoutine can
        // be awaited here as well.
        yield return wait;
        _told.Add(what);
    }

    private sealed class Teller : Component
    {
        public List<string> Told { get; set; } = [];

        protected override void Start() => Told.Add("start");

        protected override void Update() => Told.Add("update");

        protected override void LateUpdate() => Told.Add("late");
    }
}
