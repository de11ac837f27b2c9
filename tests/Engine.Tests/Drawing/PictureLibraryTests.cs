using System.Numerics;
using Engine.Drawing;
using Engine.Overlay;

namespace Engine.Tests.Drawing;

public sealed class PictureLibraryTests
{
    /// <summary>A page takes 16 MB, and a player who drags the window's edge goes through hundreds of sizes.</summary>
    [Fact]
    public void Every_size_of_the_window_uses_the_same_page_and_leaves_nothing_on_it()
    {
        var white = Picture.Parse("""<svg width="20" height="20" viewBox="0 0 20 20"><rect width="20" height="20" fill="#fff"/></svg>""");
        var library = new PictureLibrary([]);
        var pages = new HashSet<Texture>();
        for (int size = 100; size > 0; size--)
        {
            library.Scale = size / 50f;
            pages.Add(library.Find(white, new Vector2(20), 1)!.Value.Texture);
        }

        Assert.Equal(1, Assert.Single(pages).Pixels!.Count(part => part > 0) / 4);
    }
}
