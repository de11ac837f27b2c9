/*
 * Checks two components that bring a target to a keyed pose along a keyed curve.
 * SimpleTransformer2 is given the target and the options with each call, while SimpleTransformer
 * holds its target and has a method for each kind of change. The tests share one end pose, at x =
 * 10 with scale 3, and one curve. Time passes only when a test runs or steps the host, so poses
 * can be compared at known moments.
 */
using System.Numerics;
using Engine;
using Engine.Motion;
using Ostrel.Util.SimpleTF;

namespace Game.Tests.Ostrel.Util;

public sealed class SimpleTransformerTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private readonly Transform _target = new SceneObject("Target").Transform;
    private readonly SimpleTransformInfo _end = new SceneObject("End").Add<SimpleTransformInfo>();
    /// <summary>
    /// The curve stands at 2 throughout: a clamped change is at its end pose from the start, an
    /// unclamped one goes twice the way.
    /// </summary>
    private readonly CurveInfo[] _curves = [new("far", new Curve(new CurveKey(0, 2), new CurveKey(1, 2)))];
    private int _done;

    public SimpleTransformerTests()
    {
        _end.Key = "end";
        _end.Transform.Position = new Vector3(10, 0, 0);
        _end.Transform.LocalScale = new Vector3(3);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_change_follows_its_pose_and_swings_beyond_it_only_when_it_may()
    {
        var transformer = Transformer();
        transformer.Change(_target, EOption.Position, 1, "end", "far", () => _done++);
        _host.Run(0.5);
        Assert.Equal(10, _target.Position.X);
        // The end pose moves to x = 20 during the change, and the target must follow it there. The
        // next run passes the full second, so the callback has come once.
        _end.Transform.Position *= 2;
        _host.Run(0.6);
        Assert.Equal((20, Vector3.One, 1), (_target.Position.X, _target.LocalScale, _done));

        _target.Position = Vector3.Zero;
        transformer.Change(_target, EOption.Position | EOption.Scale, 1, "end", "far", isClamped: false);
        // No time has passed since the call. Position is 0 + 2 * (20 - 0) = 40, scale is 1 + 2 *
        // (3 - 1) = 5.
        Assert.Equal((40, new Vector3(5)), (_target.Position.X, _target.LocalScale));
    }

    [Theory]
    [InlineData(EOption.Position, "", "far", "끝 정보의 키가 없습니다.")]
    [InlineData(EOption.Position, "none", "far", "끝 정보를 찾을 수 없습니다. key: none")]
    [InlineData(EOption.Position, "end", "none", "커브 정보를 찾을 수 없습니다. key: none")]
    [InlineData((EOption)8, "end", "far", "해당 옵션을 실행할 수 없습니다. option: 8")]
    public void What_cannot_begin_says_why_and_calls_back(EOption option, string pose, string curve, string fault)
    {
        var errors = _host.Lines(ELogKind.Error);
        // The callback runs even when nothing begins, so a caller that waits for it still goes on.
        Assert.Null(Transformer().Change(_target, option, 1, pose, curve, () => _done++));
        Assert.Equal(("[SimpleTransformer2.Change] " + fault, 1), (Assert.Single(errors), _done));
    }

    [Theory]
    [InlineData(true, 0.5f)]
    [InlineData(false, 0.25f)]
    public void A_shake_reaches_its_widest_throw_and_comes_home(bool toSmall, float widest)
    {
        Transformer().Shake(_target, 1, 4, 0.5f, 0.5f, toSmall);
        float reached = 0;
        // 80 steps of a sixtieth make 1.33 seconds, enough for the shake of one second to end.
        for (int i = 0; i < 80; i++)
        {
            _host.Step(1 / 60.0);
            reached = MathF.Max(reached, _target.Position.Length());
        }

        // The steps may pass by the exact peak, so nine tenths of it will do, but it must not be
        // exceeded.
        Assert.InRange(reached, widest * 0.9f, widest);
        Assert.Equal(Vector3.Zero, _target.Position);
    }

    [Fact]
    public void A_new_change_of_the_place_replaces_the_old_one_and_leaves_the_scale_alone()
    {
        var transformer = new SceneObject("Transformer").Add<SimpleTransformer>();
        (transformer.Target, transformer.Infos, transformer.Curves) = (_target, [_end], _curves);
        // The scale waits half a second: it is still 1 after 0.4 seconds and 3 after 0.8.
        transformer.ChangeLocalScale("end", "far", 0.5f, 1);
        transformer.ChangePosition("end", "far", 0, 1);
        _host.Run(0.4);
        Assert.Equal((10, Vector3.One), (_target.Position.X, _target.LocalScale));
        transformer.ChangeLocalPositionImmediate("end");
        // The change of position would have run until one second. Had the immediate one not ended
        // it, the target would be pulled away from zero again.
        _target.Position = Vector3.Zero;
        _host.Run(0.4);
        Assert.Equal((Vector3.Zero, new Vector3(3)), (_target.Position, _target.LocalScale));
    }

    private SimpleTransformer2 Transformer()
    {
        var transformer = new SceneObject("Transformer").Add<SimpleTransformer2>();
        (transformer.Infos, transformer.Curves) = ([_end], _curves);
        return transformer;
    }
}
