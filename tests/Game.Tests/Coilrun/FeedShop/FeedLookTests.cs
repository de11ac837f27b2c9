/*
 * Takes a third of the index count of each mesh under Feed as its triangles and lists those above
 * the limit, so that a failure names each look and its count.
 */
using Engine.Drawing;

namespace Game.Tests.Coilrun.FeedShop;

public sealed class FeedLookTests
{
    private const int MostTriangles = 300;

    /// <summary>Hundreds of them lie in an arena.</summary>
    [Fact]
    public void All_looks_are_light()
    {
        using var host = TestHost.Start();
        var heavy =
            from name in host.Models.NamesIn("Feed")
            let triangles = host.Content.Get<Mesh>($"Feed/{name}")!.Indices.Length / 3
            where triangles > MostTriangles
            select $"Feed/{name} has {triangles} triangles, {MostTriangles} at most";
        Assert.Empty(heavy);
    }
}
