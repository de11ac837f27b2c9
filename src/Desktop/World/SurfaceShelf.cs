using Raylib_cs;

namespace Desktop.World;

/// <summary>Surfaces to draw on in between, one of each size, kept as long as each frame needs them.</summary>
internal sealed class SurfaceShelf : IDisposable
{
    private readonly Dictionary<(int Width, int Height), RenderTexture2D> _surfaces = [];
    private readonly HashSet<(int Width, int Height)> _inUse = [];

    public RenderTexture2D Find(int width, int height)
    {
        _inUse.Add((width, height));
        if (_surfaces.TryGetValue((width, height), out var surface)) return surface;
        surface = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(surface.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(surface.Texture, TextureWrap.Clamp);
        return _surfaces[(width, height)] = surface;
    }

    /// <summary>Frees what this frame did without: while a player drags the window's edge, each has another size.</summary>
    public void Sweep()
    {
        foreach (var (size, surface) in _surfaces)
        {
            if (_inUse.Contains(size)) continue;
            Raylib.UnloadRenderTexture(surface);
            _surfaces.Remove(size);
        }

        _inUse.Clear();
    }

    public void Dispose()
    {
        foreach (var surface in _surfaces.Values) Raylib.UnloadRenderTexture(surface);
    }
}
