/*
 * Turns a touch by the player's snake into a burst of physical feed, then stays unresponsive until
 * a delayed revival. OnEnter switches the invokers off, schedules Revive and calls Burst, which
 * takes pieces from the shared pool. The invokers' state is what separates ready from resting, so
 * each switch-off needs its Revive.
 */
using System.Numerics;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.Snake;
using Coilrun.Util;
using Engine;
using Engine.Contacts;
using Engine.Motion;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Bursts out feed when the player touches it, and then rests for a while.</summary>
public sealed class Obstacle_RewardTrigger : ObstacleBase
{
    private const string ANI_DIE = "Die";
    private const string ANI_REVIVE = "Revive";

    public Animator Animator { get; init; } = null!;

    /// <summary>Where the feed comes from.</summary>
    public Transform RewardSpawnTF { get; init; } = null!;

    /// <summary>Seconds until it gives feed again.</summary>
    public float Interval { get; init; } = 10;

    public int RewardCount { get; init; } = 20;

    /// <summary>The size of the feed, as a share of its own.</summary>
    public float RewardScaleFactor { get; init; } = 2;

    public override EObstacleType Type => EObstacleType.RewardTrigger;

    protected override void OnInit() => StartRoutine(Co_AdaptPlayerScale());

    protected override void OnEnter(Collider my, Collider other)
    {
        // Any part of the player's snake will do, not just the head.
        if (IsPaused || SnakePart.Identify(other) is not { BaseType: ESnakeType.Player }) return;
        EnableInvokers(false);
        Animator.Play(ANI_DIE);
        // Scheduled before the burst, so the rest runs its full length even if no feed comes out.
        this.Invoke(CoroutineUtil.WaitForSeconds(Interval), Revive);
        Burst();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Obstacle_Trigger_Enter);
    }

    private void Revive()
    {
        EnableInvokers(true);
        Animator.Play(ANI_REVIVE);
    }

    private void Burst()
    {
        if (FeedManager.Instance.GetFeedItem(FeedShopManager.Instance.EquipFeedID) is not { } look) return;
        // Grows with the obstacle: at world scale 3 and factor 2, feed gets scale 6.
        var (origin, scale) = (RewardSpawnTF.Position, Transform.WorldScale * RewardScaleFactor);
        var chance = Host.Chance;
        for (int i = 0; i < RewardCount; i++)
        {
            // Ends the burst early; pieces already placed remain.
            if (FieldItemPool.Instance.Get(EFieldItemType.Feed_Physics) is not Feed_Physics feed) return;
            var place = origin + new Vector3(chance.Range(-0.5f, 0.5f), chance.Range(-0.5f, 0.5f), chance.Range(-0.5f, -0.1f));
            feed.Init(look, place, scale, origin);
        }
    }
}
