using System.Numerics;
using Desktop.Canvas;
using Desktop.World;
using Engine.Drawing;
using Raylib_cs;

namespace Desktop;

/// <summary>Draws one frame of the game, the world and what lies over it, into a part of the window or of a photograph.</summary>
internal sealed class FramePainter : IDisposable
{
    // Of a frame, for pictures of models that are new on the screen.
    private static readonly TimeSpan PrintTime = TimeSpan.FromMilliseconds(3);

    private readonly TextureStore _textures = new();
    private readonly WorldPainter _world;
    private readonly PrintPainter _prints;
    private readonly OverlayPainter _overlay;
    private RenderTexture2D _picture;

    public FramePainter()
    {
        _world = new WorldPainter(_textures);
        _prints = new PrintPainter(_world, _textures);
        _overlay = new OverlayPainter(_textures);
    }

    /// <summary>Lets the driver get ready for the world. To be called between two frames.</summary>
    public void Rehearse() => _world.Rehearse();

    /// <summary>Draws the world into its own picture. To be called before the window's drawing begins.</summary>
    /// <param name="list">The frame.</param>
    /// <param name="height">How high the portrait picture will be shown, in pixels.</param>
    /// <param name="isWhole">Draws all pictures of models at once, however long that takes.</param>
    public void Prepare(DrawList list, int height, bool isWhole = false)
    {
        _prints.Draw(list.Prints, isWhole ? TimeSpan.MaxValue : PrintTime);
        ResizePicture(height);
        _world.Draw(list, _picture, MathF.Max(1, (float)_picture.Texture.Height / height));
        _textures.Sweep();
    }

    /// <summary>Puts the frame on the window, or on whatever is being drawn into.</summary>
    /// <param name="list">The frame.</param>
    /// <param name="place">The part of it that the game's screen takes, in pixels.</param>
    /// <param name="height">Of the whole of what is drawn into.</param>
    public void Show(DrawList list, Rectangle place, int height)
    {
        var whole = new Rectangle(0, 0, _picture.Texture.Width, _picture.Texture.Height);
        Raylib.DrawTexturePro(_picture.Texture, whole, place, Vector2.Zero, 0, Raylib_cs.Color.White);
        Rlgl.DrawRenderBatchActive();
        var (x, y, width, high) = ((int)place.X, (int)place.Y, (int)place.Width, (int)place.Height);
        Rlgl.Viewport(x, height - y - high, width, high);
        _overlay.Draw(list.Overlay, place.Height);
    }

    public void Dispose()
    {
        _prints.Dispose();
        _world.Dispose();
        _overlay.Dispose();
        _textures.Dispose();
        if (_picture.Id != 0) Raylib.UnloadRenderTexture(_picture);
    }

    // Twice as large as shown and then scaled down: that smooths the edges. Never larger than the game's screen.
    private void ResizePicture(int shownHeight)
    {
        int height = Math.Clamp(shownHeight * 2, 2, Screen.Height), width = Math.Max(1, height * Screen.Width / Screen.Height);
        if (_picture.Texture.Width == width && _picture.Texture.Height == height) return;
        if (_picture.Id != 0) Raylib.UnloadRenderTexture(_picture);
        _picture = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(_picture.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(_picture.Texture, TextureWrap.Clamp);
    }
}
