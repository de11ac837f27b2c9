/*
 * Checks on a stepped clock that a human's blows fall at the times listed for its clip, neither
 * early nor twice.
 */
using Coilrun.Util;
using Ostrel.Util;

namespace Game.Tests.Coilrun.Util;

public class AnimationEventTests
{
    [Fact]
    public void Blows_fall_at_their_seconds_however_long_the_movement_is()
    {
        using var host = TestHost.Start();
        AnimationEventManager.Instance.Init();
        var times = AnimationEventManager.Instance.GetAnimationEvents(EAnimationClipType.A)!.Select(static blow => blow.Time).ToArray();
        var human = ObjectUtil.LoadAndInstantiate<Human>("Util/Human", null)!;
        host.Run(0.1);
        human.TryAttack();
        // Stops 0.1 s short of the first blow; the next 0.2 s end 0.1 s after it.
        host.Run(times[0] - 0.1);
        Assert.Equal(0, human.Blows);
        host.Run(0.2);
        Assert.Equal(1, human.Blows);
        host.Run(times[^1]);
        Assert.Equal(times.Length, human.Blows);
    }
}
