using System.Numerics;
using Coilrun.Feed;
using Coilrun.Field;
using Coilrun.Snake;
using Engine;
using Ostrel.Statics;
using Players;

namespace Benchmarks;

/// <summary>A running match of the real game, kept as full as an arena gets.</summary>
internal sealed class FullArena : IDisposable
{
    private const int Snakes = 30;
    private const int Parts = 50;
    private const int Items = 800;
    private const float HalfSize = 120;
    private const float LongTime = 10_000; // seconds

    private readonly GameRun _run = new(remote: new Dictionary<string, string> { ["AB_P_T"] = $"{LongTime}" });

    public FullArena()
    {
        _run.Press("BTN_Start");
        _run.Run(1);
    }

    public Host Host => _run.Host;

    /// <summary>Makes good what died and what was eaten.</summary>
    public void Fill()
    {
        var rivals = Host.FindAll<EnemySnake>().FindAll(static snake => !snake.IsDead);
        foreach (var one in rivals.Skip(Snakes - 1)) one.Die(ESnakeType.Unknown, "");
        foreach (var snake in rivals.Take(Snakes - 1).Append<BaseSnake>(_run.Match!.Player))
        {
            if (!snake.IsInvincible) snake.EnableInvincibleState(LongTime, null);
            for (int count = snake.SceneObject.GetAllInChildren<SnakePart>().Count; count < Parts; count++) snake.AddBody();
        }

        var items = Host.FindAll<FieldItem>().FindAll(static item => item.IsActiveAndEnabled);
        foreach (var one in items.Skip(Items)) FieldItemPool.Instance.Return(one);
        for (int count = items.Count; count < Items; count++) AddFeed();
    }

    public void OpenMouths(bool isOpen)
    {
        foreach (var mouth in Host.FindAll<SnakeMouth>()) mouth.EnableCollider(isOpen);
    }

    public void Dispose() => _run.Dispose();

    private void AddFeed()
    {
        var place = new Vector3(Host.Chance.Range(-HalfSize, HalfSize), 0.2f, Host.Chance.Range(-HalfSize, HalfSize));
        if (FieldItemPool.Instance.Get(EFieldItemType.Feed) is Feed feed)
            feed.Init(FeedManager.Instance.GetFeedItem(FeedManager.DEFAULT_FEED_ID)!, place, Vector3.One);
    }
}
