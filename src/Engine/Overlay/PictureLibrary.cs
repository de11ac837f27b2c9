using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Overlay;

/// <summary>
/// Draws pictures once for each size in which they show, and keeps them. When there are too many, the first ones go, and what still
/// shows is drawn again.
/// </summary>
/// <param name="due">Where it puts pictures of models, for the window to draw.</param>
public sealed class PictureLibrary(List<Print> due)
{
    // Of a page, in pixels. In a window of half the size pictures have a quarter of the pixels, and so have their pages.
    private const int LeastSide = 1024;
    private const int MostSide = 2048;
    private const int MostPages = 6; // twice as many as any screen needs

    private readonly Dictionary<(Picture Picture, int Width, int Height), TexturePart?> _drawn = [];
    private readonly Dictionary<Picture, Texture> _patterns = [];
    private Atlas _atlas = new(MostSide);
    private Album _album = new(MostSide, due);
    private float _scale = 1;
    private float _detail = 1;

    /// <summary>Pixels of the window for a pixel of the game's screen.</summary>
    public float Scale
    {
        get => _scale;
        set
        {
            if (_scale == value) return;
            _scale = value;
            Clear();
        }
    }

    /// <summary>How fine pictures are drawn: 1 for every pixel, 0.5 for every second one.</summary>
    public float Detail
    {
        get => _detail;
        set
        {
            if (_detail == value) return;
            _detail = value;
            Clear();
        }
    }

    /// <summary>Lets go of all pictures for good.</summary>
    internal void Release()
    {
        _drawn.Clear();
        _atlas.Release();
        _album.Release();
        ReleasePatterns();
    }

    /// <summary>A picture as a texture of its own, which can be laid side by side like tiles. None for one of models.</summary>
    internal Texture? FindPattern(Picture picture)
    {
        if (picture.IsOfModels) return null;
        if (_patterns.TryGetValue(picture, out var found)) return found;
        var size = picture.Size * UI.Canvases.PixelsPerUnit * _scale * _detail;
        int width = Math.Clamp((int)MathF.Ceiling(size.X), 1, MostSide), height = Math.Clamp((int)MathF.Ceiling(size.Y), 1, MostSide);
        var pattern = Texture.Page(width, height, repeats: true);
        pattern.Put(0, 0, width, height, edge: 0, Drawing(picture, width, height));
        return _patterns[picture] = pattern;
    }

    /// <param name="picture">What to draw.</param>
    /// <param name="size">In pixels of the game's screen, when it rests.</param>
    /// <param name="growth">How much larger it shows now. A short pop needs no sharper picture.</param>
    /// <returns>None for one that is too large to keep.</returns>
    internal TexturePart? Find(Picture picture, Vector2 size, float growth)
    {
        const float ShortPop = 1.3f;
        if (growth > ShortPop) size *= MathF.Ceiling(growth);
        size *= _scale * _detail;
        int width = Math.Clamp((int)MathF.Ceiling(size.X), 1, _atlas.Side - 2),
            height = Math.Clamp((int)MathF.Ceiling(size.Y), 1, _atlas.Side - 2);
        if (picture.IsOfModels) return _album.Find(picture, width, height);
        if (_drawn.TryGetValue((picture, width, height), out var found)) return found;
        var part = _atlas.Add(width, height, Drawing(picture, width, height));
        if (_atlas.PageCount > MostPages) Forget(_atlas.ReleaseOldest());
        return _drawn[(picture, width, height)] = part;
    }

    // On its own, because what it hands out is allocated at the start of a method: most pictures are there already.
    private static Action<SKCanvas> Drawing(Picture picture, int width, int height) => canvas => picture.Draw(canvas, width, height);

    private void Forget(Texture page)
    {
        foreach (var (key, part) in _drawn)
        {
            if (part?.Texture == page) _drawn.Remove(key);
        }
    }

    private void Clear()
    {
        _drawn.Clear();
        ReleasePatterns();
        int side = MostSide * _scale * _detail <= LeastSide ? LeastSide : MostSide;
        if (side == _atlas.Side)
        {
            _atlas.Clear();
            return;
        }

        _atlas.Release();
        _album.Release();
        (_atlas, _album) = (new Atlas(side), new Album(side, due));
    }

    private void ReleasePatterns()
    {
        foreach (var pattern in _patterns.Values) pattern.Release();
        _patterns.Clear();
    }
}
