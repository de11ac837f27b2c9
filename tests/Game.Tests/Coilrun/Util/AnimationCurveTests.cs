/*
 * Checks the preset curves at their ends: nine of them must run from exactly 0 to exactly 1, the
 * reversed one from 1 to 0, and the cycle must be back at 0 after reaching 1 halfway. The host
 * runs for the length of a test.
 */
using Coilrun.Util;
using Engine;
using Engine.Motion;

namespace Game.Tests.Coilrun.Util;

public sealed class AnimationCurveTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Whoever_moves_arrives_and_whoever_jumps_lands()
    {
        var curves = AnimationCurveHelper.Preset;
        Curve[] ways =
        [
            curves.Linear, curves.EaseIn, curves.EaseOut, curves.EaseInOut, curves.EaseOutIn,
            curves.EaseInBack, curves.EaseOutBack, curves.EaseInOutBack, curves.EaseOutInBack,
        ];
        Assert.All(ways, static way => Assert.Equal((0, 1), (way.Evaluate(0), way.Evaluate(1))));
        Assert.Equal((1, 0), (curves.Linear_Reverse.Evaluate(0), curves.Linear_Reverse.Evaluate(1)));
        Assert.Equal((0, 1, 0), (curves.EaseCycle.Evaluate(0), curves.EaseCycle.Evaluate(0.5f), curves.EaseCycle.Evaluate(1)));
    }
}
