/*
 * Checks in which frame a coroutine goes on after each kind of wait. FrameAfter runs a wait in a
 * small routine on a new component, steps the host ten times by a tenth of a second, and returns
 * the frame in which the routine went on. Waits supplies the cases as factories, because a wait
 * must be built with a predicate that reads the clock of the running test's host.
 */
using System.Collections;
using Engine;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class CoroutineTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private int _asked;

    public void Dispose() => _host.Dispose();

    /// <summary>Frames of a tenth of a second; the predicate holds from frame 3 on.</summary>
    public static TheoryData<string, Func<Func<bool>, IEnumerator>, long> Waits => new()
    {
        { "no time", _ => CoroutineUtil.WaitForSeconds(0), 0 },
        { "no predicate", _ => CoroutineUtil.WaitUntil(null), 0 },
        { "half a second", _ => CoroutineUtil.WaitForSeconds(0.49), 5 },
        { "until", CoroutineUtil.WaitUntil, 3 },
        { "while", p => CoroutineUtil.WaitWhile(() => !p()), 3 },
        { "time or until", p => CoroutineUtil.WaitForSecondsOrUntil(0.49, p), 3 },
        { "short time or until", p => CoroutineUtil.WaitForSecondsOrUntil(0.19, p), 2 },
        { "time and until", p => CoroutineUtil.WaitForSecondsUnscaledAndUntil(0.49, p), 5 },
        { "time and nothing", _ => CoroutineUtil.WaitForSecondsRealtimeAndUntil(0.19, null), 2 },
    };

    [Theory]
    [MemberData(nameof(Waits))]
    public void Each_wait_ends_in_the_first_frame_in_which_it_is_over(
        string name, Func<Func<bool>, IEnumerator> wait, long frame)
    {
        // 0.49 s is over in frame 5, at 0.5 s, and the predicate holds from frame 3. So "or" ends
        // in frame 3, "and" in frame 5. A wait with nothing to wait for ends in frame 0, before
        // any step.
        Assert.True(frame == FrameAfter(wait(() => _host.Clock.Frame >= 3)), name);
    }

    [Fact]
    public void A_predicate_is_not_asked_before_its_time()
    {
        // The predicate is true as soon as it's asked, so a count of one means that the frames
        // before the time was up didn't ask it.
        FrameAfter(CoroutineUtil.WaitForSecondsAndUntil(0.49, () => ++_asked > 0));
        Assert.Equal(1, _asked);
    }

    [Fact]
    public void Play_time_stands_still_with_the_time_scale_and_other_clocks_run_on()
    {
        _host.Clock.TimeScale = 0;
        Assert.Equal(-1, FrameAfter(CoroutineUtil.WaitForSeconds(0.1)));
        // The call above has already used ten frames, so the range only has to rule out -1.
        Assert.InRange(FrameAfter(CoroutineUtil.WaitForSecondsUnscaled(0.1)), 0, 100);
    }

    [Fact]
    public void One_waiter_serves_signals_that_come_before_and_during_the_wait()
    {
        var waiter = new CoroutineWaiter();
        // A signal without a waiter is kept, and the next wait ends at once.
        waiter.Signal();
        Assert.Equal(0, FrameAfter(waiter.Wait()));
        _host.Post(waiter.Signal);
        // Ten frames went by in the first call; the posted signal arrives in the step after them,
        // frame 11.
        Assert.Equal(11, FrameAfter(waiter.Wait()));
        // Each signal serves one wait, so the third finds none left.
        Assert.Equal(-1, FrameAfter(waiter.Wait()));
    }

    [Fact]
    public void Time_outs_are_told_from_signals()
    {
        var waiter = new TimeoutCoroutineWaiter(0.3f);
        waiter.Reset();
        FrameAfter(waiter.Wait());
        Assert.True(waiter.IsTimeOut);
        // Clears the time-out of the first wait before the waiter is used again.
        waiter.Reset();
        _host.Post(waiter.Signal);
        FrameAfter(waiter.Wait());
        Assert.False(waiter.IsTimeOut);

        var flag = new PassFlag();
        FrameAfter(flag.Wait(0.3f, null));
        Assert.Equal(PassFlag.EResult.Timeout, flag.Result);
    }

    // The frame in which a routine goes on after a wait, of the next ten; -1 when it doesn't.
    private long FrameAfter(IEnumerator wait)
    {
        long frame = -1;
        var runner = new SceneObject().Add<Runner>();
        runner.StartRoutine(Co_Wait());
        // All ten steps run even if the wait ends early, so each call moves the clock on by ten
        // frames.
        for (int i = 0; i < 10; i++) _host.Step(0.1);
        return frame;

        IEnumerator Co_Wait()
        {
            yield return wait;
            frame = _host.Clock.Frame;
        }
    }

    private sealed class Runner : Component;
}
