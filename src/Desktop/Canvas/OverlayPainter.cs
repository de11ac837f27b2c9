using System.Numerics;
using Desktop.World;
using Engine.Drawing;
using Engine.Overlay;
using Raylib_cs;

namespace Desktop.Canvas;

/// <summary>Draws what lies flat over the world, sharp at the size of the window.</summary>
internal sealed unsafe class OverlayPainter(TextureStore textures) : IDisposable
{
    private const int CornersOfTwoTriangles = 6;

    private readonly ShaderProgram _shader = new("overlay");
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly GpuBuffer<Stamp> _stamps = new();

    /// <param name="overlay">What to draw.</param>
    /// <param name="height">How high the game's screen is shown, in pixels.</param>
    public void Draw(OverlayList overlay, float height)
    {
        if (overlay.Stamps.Count == 0) return;
        // What the library has gathered lies below.
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        _shader.Use();
        _shader.Set("uScreen", new Vector2(Screen.Width, Screen.Height));
        _shader.Set("uPixel", Screen.Height / height);
        Rlgl.EnableVertexArray(_array);
        _stamps.Fill(overlay.Stamps.Items);
        foreach (var run in overlay.Runs) Draw(run);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose()
    {
        _shader.Dispose();
        _stamps.Dispose();
        Rlgl.UnloadVertexArray(_array);
    }

    private void Draw(in OverlayRun run)
    {
        // Both first: a texture that is new to the card takes the place of a bound one.
        uint glyphs = run.Glyphs is null ? 0 : textures.Find(run.Glyphs).Id,
            pictures = run.Pictures is null ? 0 : textures.Find(run.Pictures).Id;
        _shader.SetTexture("uGlyphs", 0, glyphs);
        _shader.SetTexture("uPictures", 1, pictures);
        LayOut(run.Start);
        Rlgl.DrawVertexArrayInstanced(0, CornersOfTwoTriangles, run.Count);
    }

    private static void LayOut(int first)
    {
        var layout = new VertexLayout(sizeof(Stamp), isPerCopy: true, first);
        layout.Floats(0, 4);
        layout.Floats(1, 2);
        layout.Floats(2, 4);
        layout.Floats(3, 4);
        layout.Floats(4, 4);
        layout.Floats(5, 2);
        for (uint color = 6; color < 10; color++) layout.Color(color);
    }
}
