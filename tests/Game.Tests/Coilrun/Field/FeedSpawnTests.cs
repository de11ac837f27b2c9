/*
 * Checks how feed is laid on the field and how a ground tile keeps its score. The two spawn tests
 * start the spawner through Spawn, which joins the running match with a test's own rule for free
 * places, then let game time pass and read the active feed back through Laid. The tile test works
 * on a tile of its own and needs just the item pool. Each test has a fresh GameRun, because xUnit
 * makes a new instance for it.
 */
using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Field;

public sealed class FeedSpawnTests : IDisposable
{
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Eaten_feed_comes_back_though_the_first_tiles_take_nothing()
    {
        Spawn(isFree: static place => place.X > 0);
        _run.Run(1);
        foreach (var feed in Laid()) FieldItemPool.Instance.Return(feed);
        Assert.Empty(Laid());
        _run.Run(10);
        Assert.NotEmpty(Laid());
    }

    [Fact]
    public void The_picture_is_full_at_every_height_of_the_camera()
    {
        Spawn(isFree: static _ => true);
        _run.Run(1);
        var camera = CameraManager.Instance;
        int first = CountInView();
        foreach (float size in (float[])[32, 56, 92, 40, 20])
        {
            camera.TargetOrthographicSize = size;
            // It takes a moment to get there. What lies in the picture by then stays until it is eaten.
            _run.Run(5);
            // Halves are whole numbers: 31 pieces at first allow 15 to 186, so a picture that runs
            // empty or overfills fails, not a small change.
            Assert.InRange(CountInView(), first / 2, first * 6);
        }

        int CountInView() => Laid().Count(feed => camera.IsInViewport(feed.Transform.Position));
    }

    [Fact]
    public void A_tile_counts_what_lies_on_it_and_for_a_while_what_was_taken()
    {
        var tile = new FieldGroundTile(Vector3.Zero, 1);
        var item = FieldItemPool.Instance.Get(EFieldItemType.Feed)!;
        tile.AddScore(item);
        tile.SubScore(item, 2);
        _run.Run(1);
        // One of the two seconds given to SubScore has passed, so the taken item still counts.
        // Laying it again makes 2, and two seconds later the first claim is gone.
        Assert.Equal(1, tile.Score);
        // From the pool it may come back to where it lay.
        tile.AddScore(item);
        Assert.Equal(2, tile.Score);
        _run.Run(2);
        Assert.Equal(1, tile.Score);
    }

    private void Spawn(Func<Vector3, bool> isFree)
    {
        var match = _run.Match!;
        var context = new FieldSpawnContext(
            StageData.GetData(1)!.field_feed_spawn_group, 0, match.DynamicWall,
            () => 60, (place, _) => isFree(place), () => false, () => false);
        var spawner = FieldFeedSpawnManager.Instance;
        spawner.Init(context, 400, feedSpawnInterval: 0.1f, match, [Vector2.One], Vector2.One);
        spawner.StartSpawn(context, match.Player);
    }

    private List<Feed> Laid() => [.. _run.Host.FindAll<Feed>().Where(feed => feed.SceneObject.ActiveSelf)];
}
