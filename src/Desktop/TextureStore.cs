/*
 * Keeps one entry on the graphics card for each engine texture, made when the texture is first
 * asked for and refreshed at every later request. Plain textures get their pixels from the engine,
 * as changed rows or as patches, while surfaces are drawn on by cameras and can be read back
 * through Answer. Sweep frees the entries of released textures one call late, and Dispose frees
 * the rest. Everything here calls the graphics library, so it needs the window's context to be
 * open.
 */
using Engine.Drawing;
using Raylib_cs;
using Texture = Engine.Drawing.Texture;

namespace Desktop;

/// <summary>What the graphics card holds for the engine's textures. All of them lie the right way up, those of cameras too.</summary>
internal sealed unsafe class TextureStore : IDisposable
{
    private readonly Dictionary<Texture, Entry> _entries = [];
    /// <summary>
    /// Found released by the last Sweep, to be freed by the next.
    /// </summary>
    private readonly List<Texture> _leaving = [];

    /// <summary>The texture as the card knows it, brought up to date.</summary>
    public Texture2D Find(Texture texture) => EntryOf(texture).Surface.Texture;

    /// <summary>The surface on which a camera draws.</summary>
    public RenderTexture2D FindSurface(Texture texture) => EntryOf(texture).Surface;

    /// <summary>Hands what cameras drew to whoever waits for it.</summary>
    public void Answer(Texture surface)
    {
        // Reading back makes the processor wait for the card, so it is done only if somebody
        // asked.
        if (surface.TakeReaders() is not { } readers) return;
        var image = Raylib.LoadImageFromTexture(EntryOf(surface).Surface.Texture);
        // Copied before the image is unloaded, as that frees its memory. Four bytes a pixel: a
        // surface of 2x2 gives 16.
        byte[] pixels = new Span<byte>(image.Data, surface.Width * surface.Height * 4).ToArray();
        Raylib.UnloadImage(image);
        readers(pixels);
    }

    /// <summary>Frees what nobody needs any more. To be called once a frame.</summary>
    public void Sweep()
    {
        // These were marked by the previous call. A texture released in frame 10 is marked by that
        // frame's sweep and freed by the one of frame 11.
        foreach (var texture in _leaving)
        {
            if (_entries.Remove(texture, out var entry)) entry.Unload();
        }

        // The frame in which a texture is released may still show it.
        _leaving.Clear();
        foreach (var texture in _entries.Keys)
        {
            if (texture.IsReleased) _leaving.Add(texture);
        }
    }

    public void Dispose()
    {
        foreach (var entry in _entries.Values) entry.Unload();
        _entries.Clear();
    }

    private Entry EntryOf(Texture texture)
    {
        if (!_entries.TryGetValue(texture, out var entry)) _entries[texture] = entry = new Entry(texture);
        // Needed for a new entry too: its constructor uploads Pixels but leaves waiting patches to
        // this call.
        entry.Refresh(texture);
        return entry;
    }

    private sealed class Entry
    {
        /// <summary>
        /// Remembered from the start, since Unload gets no texture to ask.
        /// </summary>
        private readonly bool _isSurface;

        public Entry(Texture texture)
        {
            _isSurface = texture.IsSurface;
            // Takes the pending change away, because all filled rows are uploaded below and
            // Refresh would otherwise send them again.
            texture.TakeChange();
            // A plain texture is wrapped in a render texture without a framebuffer, so that both
            // kinds can be kept in one property.
            Surface = !_isSurface ? new RenderTexture2D { Texture = Load(texture.Width, texture.Height) }
                : texture.IsFlat ? LoadFlat(texture.Width, texture.Height)
                : Raylib.LoadRenderTexture(texture.Width, texture.Height);
            Raylib.SetTextureFilter(Surface.Texture, TextureFilter.Bilinear);
            Raylib.SetTextureWrap(Surface.Texture, texture.Repeats ? TextureWrap.Repeat : TextureWrap.Clamp);
            if (texture.Pixels is not null) Fill(texture, texture.Filled);
        }

        public RenderTexture2D Surface { get; }

        public void Refresh(Texture texture)
        {
            // Pixels take precedence: patches are only looked at in a texture that has none.
            if (texture.Pixels is not null) Fill(texture, texture.TakeChange());
            else if (texture.Patches.Count > 0) Take(texture);
        }

        public void Unload()
        {
            // Unloading a render texture frees its framebuffer along with the texture; a plain one
            // has only the texture.
            if (_isSurface) Raylib.UnloadRenderTexture(Surface);
            else Raylib.UnloadTexture(Surface.Texture);
        }

        private void Fill(Texture texture, ChangedRows rows)
        {
            if (rows.IsNothing) return;
            // Whole rows, with End not included. At width 64, rows 2 to 5 make a part 3 high, read
            // from byte 2 * 64 * 4 = 512.
            var part = new Rectangle(0, rows.First, texture.Width, rows.End - rows.First);
            fixed (byte* pixels = texture.Pixels) Raylib.UpdateTextureRec(Surface.Texture, part, pixels + (rows.First * texture.Width * 4));
        }

        private void Take(Texture page)
        {
            foreach (var patch in page.Patches)
                fixed (byte* pixels = patch.Pixels) Raylib.UpdateTextureRec(Surface.Texture, new Rectangle(patch.X, patch.Y, patch.Width, patch.Height), pixels);
            // Once uploaded they are dropped, or each later request would upload them again.
            page.DropPatches();
        }

        // The library's own surfaces always come with room for depth.
        private static RenderTexture2D LoadFlat(int width, int height)
        {
            var surface = new RenderTexture2D
            {
                Id = Rlgl.LoadFramebuffer(),
                Texture = Load(width, height),
            };
            Rlgl.FramebufferAttach(surface.Id, surface.Texture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
            // The new memory holds undefined pixels until it is cleared. EndTextureMode returns to
            // the window's framebuffer, so a flat surface must not be first asked for while
            // another is being drawn on.
            Raylib.BeginTextureMode(surface);
            Raylib.ClearBackground(Raylib_cs.Color.Blank);
            Raylib.EndTextureMode();
            return surface;
        }

        /// <summary>
        /// Only reserves memory, since no data is given; the content is undefined until something
        /// is uploaded or drawn.
        /// </summary>
        private static Texture2D Load(int width, int height) => new()
        {
            Id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1),
            Width = width,
            Height = height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
    }
}
