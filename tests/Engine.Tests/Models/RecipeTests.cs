/*
 * Builds meshes from small recipe files and checks their geometry, their error lines and how one
 * recipe uses another. Each test writes its files through SampleContent, asks the model library
 * for a recipe by file and name, and then reads the mesh or the lines that were reported. A recipe
 * is judged when it is asked for, so Find has to come before any look at the reported lines.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Models;
using Engine.Tests.Content;

namespace Engine.Tests.Models;

public sealed class RecipeTests : IDisposable
{
    private readonly SampleContent _content = new();

    private ModelLibrary Models => _content.Host.Models;

    /// <summary>
    /// The content owns the host from which Models is taken, so both end together.
    /// </summary>
    public void Dispose() => _content.Dispose();

    // Every shape is convex here and stands 3 to the side, so that "outside" is away from its own middle.
    [Theory]
    [InlineData("ball white at 3 0 0 size 1 .5 2 rot 20 40 10 mirror")]
    [InlineData("lathe white at 3 0 0 prof 0 1 .8 .6 1 0 0 -1 mirror")]
    [InlineData("cone white at 3 -.4 0 mirror")]
    [InlineData("capsule white at 3 0 0 rot 0 0 90 mirror")]
    [InlineData("box white at 3 0 0 size 1 .4 .7 bevel .1 mirror")]
    [InlineData("plate white at 3 0 0 poly -1 -1 -1 1 1 1 1 -1 mirror")]
    [InlineData("plate white at 3 0 0 poly -1 -1 1 -1 1 1 -1 1 flat mirror")]
    public void Shapes_face_outward_and_their_outlines_inward(string shape)
    {
        var mesh = Build(shape);
        int faces = 0, hull = 0;
        // Three indices make a triangle, and its first vertex tells whether it belongs to the
        // shape or to its outline.
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
            var middle = (a.Position + b.Position + c.Position) / 3;
            // The mirrored twin stands at -3, so the sign of X picks the middle to measure from. A
            // triangle around x = -3.5 gives -3.5 + 3 = -0.5, which points away from the twin's
            // middle. This holds only while no shape reaches across X = 0.
            var outward = middle - new Vector3(3 * MathF.Sign(middle.X), 0, 0);
            // Counter-clockwise from outside is, in a left-handed world, a product that points inward.
            float facing = -Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), outward);
            // Outline triangles are wound the other way round, so that with back faces culled only
            // their far side shows, as a border around the shape. Their normals still point
            // outward, which the next check asks of both kinds.
            Assert.True(a.Line > 0 ? facing < 0 : facing > 0, $"triangle {i / 3} of {shape}");
            Assert.True(Vector3.Dot(a.Normal, outward) > 0, $"normal of triangle {i / 3} of {shape}");
            if (a.Line > 0) hull++;
            else faces++;
        }

        // Without this an empty mesh would pass, as 0 equals 0 below.
        Assert.True(faces > 0);
        Assert.Equal(faces, hull);
    }

    [Theory]
    [InlineData("ball", "'ball' has no colour")]
    [InlineData("bal white", "no shape 'bal'")]
    [InlineData("ball mauve", "no colour 'mauve'")]
    [InlineData("ball white+ink", "no colour 'white+ink'")]
    [InlineData("ball white lift .1", "'ball' takes no 'lift'")]
    [InlineData("ball white at 1 2", "'at' takes 3 numbers, not 2")]
    [InlineData("ball white at 1 2 3 at 1 2 3", "'at' stands twice")]
    [InlineData("ball white seg 0", "'seg' goes from 2 to 64")]
    [InlineData("plate white", "'plate' needs 'poly'")]
    [InlineData("ball white size 1 0 1", "'size' can't be 0")]
    [InlineData("patch white poly 0 0 1", "'poly' takes pairs, at least 3")]
    [InlineData("use Nowhere/Thing", "no recipe 'Nowhere/Thing'")]
    [InlineData("use Test", "'Test' uses itself")]
    [InlineData("colours main", "'main' has no colour")]
    [InlineData("[Test]", "there are two recipes 'Test'")]
    public void A_broken_recipe_gives_none_and_one_line_that_says_where_and_why(string line, string reason)
    {
        _content.Write("Models/Things.model", $"// A comment\n[Test]\nball white\n{line}\n");

        Assert.Null(Models.Find("Things/Test"));
        // Asked again on purpose: the failure is remembered, so the second call gives null too but
        // adds no second line.
        Assert.Null(Models.Find("Things/Test"));
        Assert.Equal([$"{_content.NameOf("Models/Things.model")}:4: {reason}"], _content.Lines);
    }

    [Fact]
    public void A_slip_spoils_no_other_recipe()
    {
        // The comma in "0,5" makes Torn unreadable. Whole comes from the same file and is found
        // with nothing reported, since Torn's error waits until Torn itself is asked for.
        _content.Write("Models/Things.model", "[Torn]\nball white size 0,5\n[Whole]\nball white\n");
        Assert.NotNull(Models.Find("Things/Whole"));
        Assert.Empty(_content.Lines);
        // The second argument differs each time, so these are two different requests for one
        // broken recipe, and still only one line may come of them.
        for (int i = 0; i < 2; i++) Assert.Null(Models.Find("Things/Torn", $"gloss {i}"));
        Assert.Single(_content.Lines);
    }

    [Fact]
    public void Whoever_uses_a_recipe_gives_its_colours_and_its_place()
    {
        // Tabs and spaces are mixed to show that either parts the words. Only this file names
        // 'light', so its green has to reach the mesh through the recipe that uses it.
        _content.Write("Models/Parts.model", "colours\tmain #FF0000\tlight #00FF00\n[Dot]\nball\tmain line\t0\ncap light\nmark top at 0 1 0 rot 0 0 24 size .5 mirror\n");
        _content.Write("Models/Whole.model", "colours main #0000FF\n[Two]\nuse Parts/Dot at 5 0 0 size 2\n");

        var mesh = Models.Find("Whole/Two")!;

        Assert.Empty(_content.Lines);
        Assert.Equal([0xFF0000u, 0x00FF00u], mesh.Vertices.Select(v => v.ColorAndGloss & 0xFFFFFF).Distinct());
        Assert.InRange(mesh.Center.X, 4.9f, 5.1f);
        Assert.InRange(mesh.Radius, 2f, 2.3f);
        // The place is scaled before it is moved: (0, 1, 0) times 2, plus (5, 0, 0), is (5, 2, 0).
        // The mirror works in Dot's own space, where the mark lies on the mirror plane, so both
        // marks share one place; a mirror in the space of Two would put one at -5.
        Assert.Equal([new Vector3(5, 2, 0), new Vector3(5, 2, 0)], mesh.Marks.Select(mark => mark.Position));
        // Mirroring turns 24 degrees into -24, which reads as 336. The size below is .5 times the
        // 2 of the use.
        Assert.Equal([24, 336], mesh.Marks.Select(mark => MathF.Round(Space.ToEuler(mark.Rotation).Z)));
        Assert.Equal(1, mesh.Marks[0].Size, 4);
    }

    /// <summary>
    /// Makes a recipe of a single line and returns its mesh. The reported lines are checked before
    /// the mesh is handed out, so a mistake in a test's recipe fails with its own message and not
    /// with a null reference later.
    /// </summary>
    private Mesh Build(string line)
    {
        _content.Write("Models/Things.model", $"[Test]\n{line}\n");
        var mesh = Models.Find("Things/Test");
        Assert.Empty(_content.Lines);
        return mesh!;
    }
}
