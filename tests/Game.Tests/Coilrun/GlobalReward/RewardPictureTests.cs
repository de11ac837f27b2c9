/*
 * Looks up the pictures of every reward and box kind in the host's content and lists those that
 * are missing.
 */
using Coilrun.GlobalReward;
using Engine.Overlay;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.GlobalReward;

public class RewardPictureTests
{
    /// <summary>A new kind of reward or box shows nothing at all until somebody draws it.</summary>
    [Fact]
    public void Every_reward_and_every_box_can_be_seen()
    {
        using var host = TestHost.Start();
        var rewards = Enum.GetValues<EGlobalRewardType>().Where(static type => type != EGlobalRewardType.Unknown);
        var boxes = Enum.GetValues<ERewardBoxType>().Where(static type => type != ERewardBoxType.Unknown);
        // A reward needs two pictures and a box needs its _T and _B halves. All missing paths are
        // collected before the check, so one failure names every picture still to be drawn.
        var missing = rewards.SelectMany(static type => new[] { $"Icon/Reward/ICN_{type}", $"Icon/Progress/ICN_{type}" })
            .Concat(boxes.SelectMany(static type => new[] { $"GlobalReward/BoxIcon/{type}_T", $"GlobalReward/BoxIcon/{type}_B" }))
            .Where(path => host.Content.Get<Picture>(path) is null);
        Assert.Empty(missing);
    }
}
