/*
 * Checks how an album places pictures on pages and how a figure is framed for its picture. The
 * album puts each print that still needs drawing into the list it was given; Draw stands in for
 * the renderer, taking those prints and emptying the list. The tests therefore alternate between
 * Find and Draw, as frames do. The last test needs no album: it projects the vertices of a
 * photographed mesh through the lens of the shot.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Overlay;

namespace Engine.Tests.Drawing;

public sealed class AlbumTests
{
    private readonly List<Print> _due = [];

    [Fact]
    public void A_picture_is_due_until_it_is_drawn_and_then_stays()
    {
        var album = new Album(100, _due);
        int poses = 0;
        // Counts how often the picture is posed: three finds and one drawing must cost a single
        // call.
        var picture = Ball(() => poses++);
        var first = album.Find(picture, 20, 10);
        Assert.Equal(first, album.Find(picture, 20, 10));
        Draw();
        Assert.Equal(first, album.Find(picture, 20, 10));
        Assert.Empty(_due);
        Assert.Equal(1, poses);
    }

    /// <summary>A player may scroll through thousands of pictures, and a page takes 16 MB.</summary>
    [Fact]
    public void Only_two_pages_are_kept_and_what_is_looked_at_never_vanishes()
    {
        var album = new Album(100, _due);
        var watched = Ball();
        album.Find(watched, 30, 30);
        Draw();
        var pages = new HashSet<Texture>();
        for (int i = 0; i < 50; i++)
        {
            album.Find(Ball(), 30, 30);
            var part = album.Find(watched, 30, 30)!.Value;
            // The watched picture may move to another page, but may not wait there to be drawn, or
            // it would be missing for a frame. The new ball may be due.
            Assert.DoesNotContain(_due, print => print.Part == part);
            pages.Add(part.Texture);
            Draw();
        }

        // Shows that the watched picture really changed pages; without this, the count of
        // unreleased pages would prove little.
        Assert.True(pages.Count > 2);
        Assert.Equal(2, pages.Count(page => !page.IsReleased));
    }

    /// <param name="aspect">Of the picture.</param>
    /// <param name="tight">The axis along which the models reach its edges.</param>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(3, 1)]
    public void Models_fill_their_picture(float aspect, int tight)
    {
        var figure = new Figure();
        figure.Add(Mesh(), new Vector3(5, 3, -2), Quaternion.Identity, scale: 7);
        var shot = figure.Photograph(aspect);
        var copy = shot.Meshes[0].Solid.Items[0];
        // Takes each vertex into the world by the origin and axes of the copy, then into the
        // viewport, where the picture spans 0 to 1.
        var seen = Mesh().Vertices.Select(vertex => shot.Lens.ToViewport(
            copy.Origin + (copy.X * vertex.Position.X) + (copy.Y * vertex.Position.Y) + (copy.Z * vertex.Position.Z))).ToArray();
        // Index 0 is x and 1 is y, so 1 - tight is the other axis. At aspect 3 the picture is
        // wide, and the height limits the models.
        Assert.InRange(seen.Min(point => point[tight]), 0, 0.03f);
        Assert.InRange(seen.Max(point => point[tight]), 0.97f, 1);
        Assert.All(seen, point => Assert.InRange(point[1 - tight], 0, 1));
    }

    private static Mesh Mesh() => new(
        "ball", [.. new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY }.Select(static at => new MeshVertex { Position = at })], []);

    /// <summary>
    /// Returns a new Picture each time, which is what makes the album run out of room in the page
    /// test.
    /// </summary>
    private static Picture Ball(Action? posed = null) => new(() =>
    {
        posed?.Invoke();
        var figure = new Figure();
        figure.Add(Mesh(), Vector3.Zero, Quaternion.Identity);
        return figure;
    });

    private void Draw()
    {
        foreach (var print in _due)
            if (!print.IsDrawn) print.Take();
        _due.Clear();
    }
}
