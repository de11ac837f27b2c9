/*
 * Checks tweens that move, scale and turn a transform: their values, clocks, starts, callbacks and
 * ends. A tween sets its first value when it is made and then goes on only while the host runs.
 * The tests therefore run a little past the duration before they look at the last value. The
 * callback is given the number in the token, which ties it to its tween.
 */
using System.Numerics;
using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class TweenUtilTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private readonly Transform _target = new SceneObject("Target").Transform;
    private readonly List<int> _done = [];

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(false, 5, 10)]
    [InlineData(true, 10, 0)]
    public void A_tween_shows_its_start_at_once_and_ends_exactly(bool isYoyo, float half, float last)
    {
        var token = TweenUtil.TweenPosition(_target, new Vector3(10, 0, 0), new(isYoyo, 1), _done.Add);
        Assert.Equal((0, true), (_target.Position.X, token.IsValid()));
        _host.Run(0.5);
        // A yoyo goes there and back within the same second, so it is at 10 when the other is at
        // 5, and at 0 in the end.
        Assert.Equal(half, _target.Position.X, 0.01f);
        _host.Run(0.6);
        Assert.Equal((last, false, token.Value), (_target.Position.X, token.IsValid(), Assert.Single(_done)));
    }

    [Theory]
    [InlineData(TweenUtil.TimeType.Scale, 0)]
    [InlineData(TweenUtil.TimeType.FixedScale, 0)]
    [InlineData(TweenUtil.TimeType.Unscale, 5)]
    [InlineData(TweenUtil.TimeType.FixedUnscale, 5)]
    [InlineData(TweenUtil.TimeType.Real, 5)]
    public void Only_clocks_of_play_stand_still_with_it(TweenUtil.TimeType clock, float reached)
    {
        // The scaled clocks stop, so their tweens stay at 0; the others get halfway, to 5, in half
        // a second.
        _host.Clock.TimeScale = 0;
        var args = new TweenUtil.Params(clock) { SecDuration = 1 };
        TweenUtil.TweenPosition(_target, new Vector3(10, 0, 0), args);
        _host.Run(0.5);
        Assert.Equal(reached, _target.Position.X, 0.01f);
    }

    [Fact]
    public void A_tween_begins_where_and_when_it_is_told()
    {
        var (start, end) = (new Vector3(2, 0, 0), new Vector3(4, 0, 0));
        var first = TweenUtil.TweenPosition(_target, start, end, new TweenUtil.Params(false, 1));
        Assert.Equal(start, _target.Position);
        _host.Run(1.1);

        // Half a second late, along a curve of two seconds.
        var curve = new Curve(new CurveKey(0, 0, 0.5f, 0.5f), new CurveKey(2, 1, 0.5f, 0.5f));
        // The negative delay starts the tween half a second in. After another half it is at one
        // second of two, where the curve gives 0.5: 2 + 0.5 * (4 - 2) = 3.
        TweenUtil.TweenPosition(_target, start, end, new TweenUtil.Params(first, -0.5f).SetCurve(curve));
        _host.Run(0.5);
        Assert.Equal(3, _target.Position.X, 0.05f);
        _host.Run(1.1);
        Assert.Equal(end, _target.Position);
    }

    [Fact]
    public void Only_a_stopped_tween_calls_nobody_back()
    {
        // Without duration the end value and the callback come within the call, before the host
        // runs.
        TweenUtil.TweenScale(_target, Vector3.Zero, new(false, 0), _done.Add);
        Assert.Equal((Vector3.Zero, 1), (_target.LocalScale, _done.Count));

        var stopped = TweenUtil.TweenPosition(_target, Vector3.One, new(false, 1), _done.Add);
        TweenUtil.TweenPosition(_target, Vector3.One, new(false, 1), _done.Add);
        // The second stop finds nothing to end and says so.
        Assert.Equal((true, false), (stopped.Stop(), stopped.Stop()));
        _target.SceneObject.Destroy();
        _host.Run(0.1);
        // One call came from the scale and one from the tween whose target was destroyed; the
        // stopped tween added none.
        Assert.Equal(2, _done.Count);
        Assert.Throws<ArgumentException>(() => TweenUtil.LoopScale(_target, Vector3.One, new(false, 1)));
        Assert.Throws<ArgumentException>(() => TweenUtil.TweenLookAt(new SceneObject().Transform, _target, new(false, 1)));
    }

    [Fact]
    public void Turns_run_through_all_their_angles_and_loops_outlive_the_scene()
    {
        _target.SceneObject.KeepAcrossScenes();
        // 720 degrees in 8 seconds are 90 a second. After 5 seconds that is 450, which reads as
        // 90; after 9 the loop is one second into its second round, at 90 again. Taking the
        // shortest way, 720 degrees would be no turn at all.
        TweenUtil.LoopRotation(_target, new Vector3(0, 720, 0), new(false, 8));
        _host.ClearScene();
        _host.Run(5);
        Assert.Equal(90, _target.Euler.Y, 0.1f);
        _host.Run(4);
        Assert.Equal(90, _target.Euler.Y, 0.1f);
    }
}
