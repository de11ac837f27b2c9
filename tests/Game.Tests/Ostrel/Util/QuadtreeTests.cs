/*
 * Checks the nearest-item search, removal and bounds of a point tree under a started host, whose
 * log counts errors.
 */
using System.Numerics;
using Engine;
using Ostrel.Util.Quadtree;

namespace Game.Tests.Ostrel.Util;

public sealed class QuadtreeTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_nearest_item_is_looked_for_in_the_own_cell_only()
    {
        var tree = new PointTree<string>(Vector2.Zero, new Vector2(100), 2);
        tree.Add("near", new Vector2(10, 10));
        tree.Add("far", new Vector2(40, 40));
        // This point is nearer to (1, 1) than "near", about 2.8 against 12.7, but lies across the
        // border at zero.
        tree.Add("other cell", new Vector2(-1, -1));
        Assert.True(tree.TryGetNearby(new Vector2(1, 1), out string? found));
        Assert.Equal("near", found);
        tree.Remove("near");
        tree.Remove("far");
        Assert.False(tree.TryGetNearby(new Vector2(1, 1), out _));
        // A size of 100 around zero reaches to 50, so x = 60 is refused with one error.
        tree.Add("outside", new Vector2(60, 0));
        Assert.Equal(1, _host.Log.ErrorCount);
    }
}
