using System.Numerics;
using Coilrun.Field;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Field;

public class FeedSpawnTests
{
    [Fact]
    public void Eaten_feed_comes_back_though_the_first_tiles_take_nothing()
    {
        using var run = new GameRun();
        var match = run.Match!;
        var context = new FieldSpawnContext(
            StageData.GetData(1)!.field_feed_spawn_group, 0, match.DynamicWall,
            () => 60, (place, _) => place.X > 0, () => false, () => false);
        var spawner = FieldFeedSpawnManager.Instance;
        spawner.Init(context, 400, feedSpawnInterval: 0.1f, match, [Vector2.One], Vector2.One);
        spawner.StartSpawn(context, match.Player);
        run.Run(1);
        foreach (var feed in Laid()) FieldItemPool.Instance.Return(feed);
        Assert.Empty(Laid());
        run.Run(10);
        Assert.NotEmpty(Laid());

        List<Feed> Laid() => [.. run.Host.FindAll<Feed>().Where(feed => feed.SceneObject.ActiveSelf)];
    }
}
