using System.Diagnostics;
using System.Numerics;
using Engine.Overlay;
using Raylib_cs;

namespace Desktop.World;

/// <summary>Draws pictures of models onto the pages where they stay.</summary>
internal sealed class PrintPainter(WorldPainter world, TextureStore textures) : IDisposable
{
    // Scaled down to half, which smooths the edges.
    private const int Finer = 2;

    // Pictures of one screen are mostly of one size.
    private RenderTexture2D _proof;

    /// <summary>At least one of those that are due, then more until the time is up.</summary>
    public void Draw(IReadOnlyList<Print> due, TimeSpan time)
    {
        // The canvas shows all their pages, and while it is being drawn none can be made.
        foreach (var print in due) textures.FindSurface(print.Page);
        long start = Stopwatch.GetTimestamp();
        foreach (var print in due)
        {
            if (print.IsDrawn) continue;
            Draw(print);
            if (Stopwatch.GetElapsedTime(start) > time) return;
        }
    }

    public void Dispose()
    {
        if (_proof.Id != 0) Raylib.UnloadRenderTexture(_proof);
    }

    private void Draw(Print print)
    {
        if (print.Take() is not { } shot) return;
        Resize(print.Width * Finer, print.Height * Finer);
        world.Draw(shot, _proof);

        // The card counts the rows of both from below, the library those of what it draws into from above.
        var whole = new Rectangle(0, 0, _proof.Texture.Width, -_proof.Texture.Height);
        var place = new Rectangle(print.X, print.Page.Height - print.Y - print.Height, print.Width, print.Height);
        Raylib.BeginTextureMode(textures.FindSurface(print.Page));
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.DrawTexturePro(_proof.Texture, whole, place, Vector2.Zero, 0, Color.White);
        Raylib.EndBlendMode();
        Raylib.EndTextureMode();
    }

    private void Resize(int width, int height)
    {
        if (_proof.Texture.Width == width && _proof.Texture.Height == height) return;
        if (_proof.Id != 0) Raylib.UnloadRenderTexture(_proof);
        _proof = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(_proof.Texture, TextureFilter.Bilinear);
    }
}
