using System.Collections;
using System.Numerics;
using Coilrun.Feed;
using Engine;
using Engine.Contacts;

namespace Coilrun.Field;

/// <summary>Feed that is thrown out and can be eaten once it has touched the ground.</summary>
public sealed class Feed_Physics : Feed
{
    private const float RestDelay = 1.5f; // seconds
    private const float Gravity = 9.81f;
    private const float Radius = 0.5f; // at scale 1
    private const float Spread = 1.2f;

    /// <summary>How it falls and bounces.</summary>
    public Flight Flight { get; init; } = null!;

    public void Init(FeedItem feedItem, Vector3 worldPosition, Vector3 localScale, Vector3 originPos)
    {
        Init(feedItem, worldPosition, localScale);
        Look?.SetActive_Shadow(false);
        IsEnable = false;
        float strength = 10 * localScale.X;
        var push = Space.Normalize(worldPosition - originPos + new Vector3(0, strength, 0));
        float nearness = Math.Clamp(1 - (Vector3.Distance(worldPosition, originPos) / strength), 0, 1);
        Flight.Gravity = Gravity + strength;
        Flight.GroundHeight = Radius * localScale.Y;
        // Solid things that burst out of one point drive each other apart.
        var apart = (worldPosition - originPos) with { Y = 0 };
        Flight.Throw(((push * nearness) + (apart * Spread)) * strength);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Flight.Landed += Land;
    }

    protected override void OnDisabled()
    {
        Flight.Landed -= Land;
        base.OnDisabled();
    }

    private void Land()
    {
        if (IsEnable) return;
        IsEnable = true;
        StartRoutine(Co_ComeToRest());
    }

    private IEnumerator Co_ComeToRest()
    {
        yield return Wait.Seconds(RestDelay);
        Flight.Stop();
    }
}
