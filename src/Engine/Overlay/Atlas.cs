using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Overlay;

/// <summary>Packs small pictures into big textures, so that a whole screen is drawn in few calls.</summary>
internal sealed class Atlas(int side)
{
    // Blank on all sides, so that neighbours don't shine through.
    private const int Edge = 1;

    private readonly List<Texture> _pages = [];
    private ShelfPacker? _packer;

    /// <summary>The width and height of each page, in pixels.</summary>
    public int Side => side;

    public int PageCount => _pages.Count;

    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="draw">Fills that many pixels.</param>
    /// <returns>None when it is larger than a whole page.</returns>
    public TexturePart? Add(int width, int height, Action<SKCanvas> draw)
    {
        const int Edges = 2 * Edge;
        if (width + Edges > side || height + Edges > side) return null;
        if (_packer?.Place(width + Edges, height + Edges) is not var (x, y))
        {
            _packer = new ShelfPacker(side, side);
            _pages.Add(Texture.Page(side, side));
            (x, y) = _packer.Place(width + Edges, height + Edges)!.Value;
        }

        var page = _pages[^1];
        (x, y) = (x + Edge, y + Edge);
        page.Put(x, y, width, height, Edge, draw);
        return new TexturePart(page, new Vector4(x, y, x + width, y + height) / side);
    }

    /// <summary>Lets go of the page that was begun first.</summary>
    /// <returns>It, to be forgotten.</returns>
    public Texture ReleaseOldest()
    {
        var oldest = _pages[0];
        oldest.Release();
        _pages.RemoveAt(0);
        return oldest;
    }

    /// <summary>Lets go of everything for good.</summary>
    public void Release()
    {
        foreach (var page in _pages) page.Release();
        _pages.Clear();
        _packer = null;
    }

    /// <summary>
    /// Lets go of everything. The first page stays and is filled anew: while a player drags the window's edge this comes with every frame.
    /// </summary>
    public void Clear()
    {
        if (_pages.Count == 0) return;
        foreach (var page in _pages.Skip(1)) page.Release();
        _pages.RemoveRange(1, _pages.Count - 1);
        _pages[0].DropPatches();
        _packer = new ShelfPacker(side, side);
    }
}
