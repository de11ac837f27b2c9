/*
 * Drives the camera manager in a bare host: shaking, following a target, telling what is in view,
 * and flying along points. Each test sets the camera's properties, lets time pass with Run or
 * Step, and compares positions exactly.
 */
using System.Numerics;
using Coilrun;
using Engine;

namespace Game.Tests.Coilrun;

public sealed class CameraManagerTests : IDisposable
{
    private readonly Host _host = new(new HostOptions { FailuresStop = true });

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Two_hits_shake_it_once_and_it_rests_where_it_was()
    {
        var camera = CameraManager.Instance;
        // The offset at rest is not zero here, so a shake that simply ended at zero would be
        // caught.
        camera.ShakeOffset = Vector3.UnitX;
        camera.Shake();
        _host.Run(0.1);
        Assert.NotEqual(Vector3.UnitX, camera.ShakeOffset);
        // The second hit comes 0.1 seconds into the first. Had it taken the shaken offset for the
        // one to rest at, the camera would end up somewhere else; 0.15 seconds later it must be
        // back.
        camera.Shake();
        _host.Run(0.15);
        Assert.Equal(Vector3.UnitX, camera.ShakeOffset);
    }

    [Theory]
    [InlineData(0, false, false)] // no size yet: it is left alone
    [InlineData(20, false, true)]
    [InlineData(20, true, false)]
    public void It_follows_unless_it_is_held(float size, bool isHeld, bool follows)
    {
        var camera = CameraManager.Instance;
        var target = new SceneObject("Target").Transform;
        target.Position = new Vector3(50, 0, 0);
        (camera.FollowTF, camera.TargetOrthographicSize, camera.LockedPosition) = (target, size, isHeld);
        // A frame as long as this one takes it all the way.
        _host.Step(1);
        // Where it doesn't follow, it stays at the origin, where it started.
        Assert.Equal(follows ? target.Position : Vector3.Zero, camera.Position);
    }

    /// <summary>Its target may be up on a pole or down in a hole.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(400)]
    [InlineData(-400)]
    public void What_it_shows_counts_as_seen_however_high_its_target_is(float height)
    {
        var camera = CameraManager.Instance;
        var target = new SceneObject("Target").Transform;
        target.Position = new Vector3(50, height, 0);
        // It looks down at 45 degrees from behind, so one unit of height shifts a point in the
        // picture as one unit of depth does. A target 400 up lies on the same line of sight as the
        // ground at z = 400, which must count as seen, while 100 further is outside.
        camera.Rotation = Space.FromEuler(45, 0, 0);
        (camera.FollowTF, camera.FollowOffset, camera.TargetOrthographicSize) = (target, new Vector3(0, 200, -200), 20);
        _host.Step(1);
        Assert.True(camera.IsInViewrect(target.Position));
        Assert.True(camera.IsInViewrect(new Vector3(50, 0, height)));
        Assert.False(camera.IsInViewrect(new Vector3(50, 0, height + 100)));
    }

    [Fact]
    public void A_flight_rests_at_each_point_and_calls_back_once_also_without_a_way()
    {
        var camera = CameraManager.Instance;
        Transform[] way = [new SceneObject("A").Transform, new SceneObject("B").Transform];
        (way[0].Position, way[1].Position) = (new Vector3(10, 5, 0), new Vector3(0, 5, 10));
        int done = 0;
        // The numbers are the rests at each point. One second of flight leads to the first point,
        // where it waits for one more; at 1.5 seconds it is still there. The second is reached at
        // 3 seconds and has no rest, so the callback has come by 3.5.
        camera.MoveThroughPoints(way, [1, 0], useArc: true, arcHeight: 4, moveDuration: 1, () => done++);
        _host.Run(1.5);
        Assert.Equal((way[0].Position, 0), (camera.Position, done));
        _host.Run(2);
        Assert.Equal((way[1].Position, 1), (camera.Position, done));

        // One rest for two points, and then no points at all: both call back at once, without any
        // time passing, which makes three.
        camera.MoveThroughPoints(way, [1], useArc: false, arcHeight: 0, moveDuration: 1, () => done++);
        camera.MoveThroughPoints(null, null, useArc: false, arcHeight: 0, moveDuration: 1, () => done++);
        Assert.Equal(3, done);
    }
}
