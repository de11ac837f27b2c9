/*
 * Starts a real match and holds it at a steady load, so that frames measured at different times
 * stay comparable. The constructor presses the start button and lets a second pass; from then on
 * the caller steps Host itself and calls Fill whenever losses are to be made good. ShutMouths and
 * Shoot change what goes on in the same match, and their effects stay for later frames.
 */
using System.Numerics;
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.Field;
using Coilrun.Snake;
using Coilrun.Weapon;
using Engine;
using Ostrel.Statics;
using Players;

namespace Benchmarks;

/// <summary>A running match of the real game, kept as full as an arena gets.</summary>
internal sealed class FullArena : IDisposable
{
    private const int Parts = 50;
    private const int Items = 1000; // as in the second minute of stage 20
    private const int Shots = 40;
    private const float HalfSize = 190;
    private const float LongTime = 10_000; // seconds

    /// <summary>
    /// LongTime goes into this remote value as the text 10000, so changing it affects more than the
    /// invincibility in Fill.
    /// </summary>
    private readonly GameRun _run = new(remote: new Dictionary<string, string> { ["AB_P_T"] = $"{LongTime}" });

    public FullArena()
    {
        _run.Press("BTN_TapToStart");
        _run.Run(1);
    }

    public Host Host => _run.Host;

    /// <summary>What is really there.</summary>
    public string Contents
    {
        get
        {
            int parts = Host.FindAll<SnakePart>().Count(static part => part.IsActiveAndEnabled);
            int items = Host.FindAll<FieldItem>().Count(static item => item.IsActiveAndEnabled);
            return $"{Snakes().Count} snakes and the boss, {parts} parts, {items} items";
        }
    }

    /// <summary>Makes good what died and what was eaten.</summary>
    public void Fill()
    {
        foreach (var snake in Snakes())
        {
            // Skipped while the state still lasts, so repeated calls don't start it anew.
            if (!snake.IsInvincible) snake.EnableInvincibleState(LongTime, null);
            // Only what is missing is added: 47 parts get 3 more, and a snake with more than 50
            // keeps them.
            for (int count = snake.SceneObject.GetAllInChildren<SnakePart>().Count; count < Parts; count++) snake.AddBody();
        }

        // The count is taken once, so the loop ends even if the pool hands out nothing that
        // AddFeed can use.
        for (int count = FieldItemPool.Instance.GetActives().Count(); count < Items; count++) AddFeed();
    }

    /// <summary>From now on nobody eats.</summary>
    public void ShutMouths()
    {
        foreach (var mouth in Host.FindAll<SnakeMouth>()) mouth.EnableCollider(false);
    }

    /// <summary>Lets the player shoot to all sides.</summary>
    public void Shoot()
    {
        // Old shots have to go first, or the wait below would end at once on one of them. It runs
        // the match until a new shot exists, for 5 seconds at most.
        Projectile.ReleaseAll();
        _run.Match!.Player.EquipShooter(EProjectileType.Ice, EShootType.Circle_Full, Shots);
        _run.RunUntil(() => Host.FindAll<Projectile>().Count > 0, 5);
    }

    public void Dispose() => _run.Dispose();

    private List<BaseSnake> Snakes() => Host.FindAll<BaseSnake>().FindAll(static snake => snake is not BossSnake && !snake.IsDead);

    private void AddFeed()
    {
        var place = new Vector3(Host.Chance.Range(-HalfSize, HalfSize), 0.2f, Host.Chance.Range(-HalfSize, HalfSize));
        if (FieldItemPool.Instance.Get(EFieldItemType.Feed) is Feed feed)
            feed.Init(FeedManager.Instance.GetFeedItem(FeedShopManager.BASIC_FEED_ID)!, place, Vector3.One);
    }
}
