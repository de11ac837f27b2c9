/*
 * Checks how many pages the library uses and when it releases them. Both tests ask for the same
 * white square at a hundred sizes, one by changing the scale and the other by the size asked for,
 * and collect the textures in a set, so that a page handed out again counts once.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Overlay;

namespace Engine.Tests.Drawing;

public sealed class PictureLibraryTests
{
    private static readonly Picture White =
        Picture.Parse("""<svg width="20" height="20" viewBox="0 0 20 20"><rect width="20" height="20" fill="#fff"/></svg>""");

    /// <summary>A page takes up to 16 MB, and a player who drags the window's edge goes through hundreds of sizes.</summary>
    [Fact]
    public void All_small_windows_use_one_page_and_all_large_ones_another_and_leave_nothing_on_it()
    {
        var library = new PictureLibrary([]);
        var pages = new HashSet<Texture>();
        for (int size = 100; size > 0; size--)
        {
            // The scale falls from 2 to 0.02 while the size asked for stays 20.
            library.Scale = size / 50f;
            pages.Add(library.Find(White, new Vector2(20), 1)!.Value.Texture);
        }

        Assert.Equal(2, pages.Count);
        // One patch means that the sizes before the last have made room.
        Assert.Single(Assert.Single(pages, static page => !page.IsReleased).Patches);
    }

    [Fact]
    public void A_player_who_sees_everything_keeps_only_the_last_pictures_in_memory()
    {
        var library = new PictureLibrary([]);
        var pages = new HashSet<Texture>();
        for (int size = 1000; size < 1100; size++)
        {
            pages.Add(library.Find(White, new Vector2(size), 1)!.Value.Texture);
            // A coin in the corner shows all the time.
            var coin = library.Find(White, new Vector2(50), 1)!.Value.Texture;
            pages.Add(coin);
            Assert.False(coin.IsReleased);
        }

        // The coin was asked for in the last round, so at least its page is alive.
        Assert.InRange(pages.Count(static page => !page.IsReleased), 1, pages.Count / 2);
    }
}
