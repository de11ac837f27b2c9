using System.Numerics;
using Engine.Drawing;

namespace Engine.Overlay;

/// <summary>Packs small pictures into big textures, so that a whole screen is drawn in few calls.</summary>
internal sealed class Atlas(int side)
{
    // Keeps neighbours from shining through at the edges.
    private const int Gap = 2;

    private readonly List<Texture> _pages = [];
    private ShelfPacker? _packer;

    /// <summary>Of each page, in pixels.</summary>
    public int Side => side;

    public int PageCount => _pages.Count;

    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="pixels">Four bytes each, rows from the top down, alpha multiplied in.</param>
    /// <returns>None when it is larger than a whole page.</returns>
    public TexturePart? Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (width + Gap > side || height + Gap > side) return null;
        if (_packer?.Place(width + Gap, height + Gap) is not var (x, y))
        {
            _packer = new ShelfPacker(side, side);
            _pages.Add(Texture.Blank(side, side));
            (x, y) = _packer.Place(width + Gap, height + Gap)!.Value;
        }

        var page = _pages[^1];
        for (int row = 0; row < height; row++)
            pixels.Slice(row * width * 4, width * 4).CopyTo(page.Pixels.AsSpan(((y + row) * side + x) * 4));
        page.MarkChanged(y, height);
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
    /// Lets go of everything. The first page stays, emptied: while a player drags the window's edge this comes with every frame.
    /// </summary>
    public void Clear()
    {
        if (_pages.Count == 0) return;
        foreach (var page in _pages.Skip(1)) page.Release();
        _pages.RemoveRange(1, _pages.Count - 1);
        Array.Clear(_pages[0].Pixels!);
        _pages[0].MarkChanged(0, side);
        _packer = new ShelfPacker(side, side);
    }
}
