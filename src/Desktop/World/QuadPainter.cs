/*
 * Draws batches of four-cornered pictures, each as two triangles, through one index buffer that
 * the constructor makes and all draws share. Draw refills a single corner buffer for each piece of
 * a batch. Culling, depth and blending are the caller's to set, and the shader and vertex array
 * stay bound afterwards.
 */
using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Desktop.World;

/// <summary>Draws flat pictures in the world: particles, trails, glyphs.</summary>
internal sealed unsafe class QuadPainter : IDisposable
{
    // As many as 16-bit indices can count.
    private const int MostCorners = 65536;

    private readonly ShaderProgram _shader = new("quad");
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly GpuBuffer<QuadCorner> _corners = new();
    private readonly uint _indices;

    public QuadPainter()
    {
        ReadOnlySpan<int> twoTriangles = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[MostCorners / 4 * 6];
        // Six indices serve four corners: i = 7 gives 7 / 6 * 4 + 1 = 5. The last is 16383 * 4 + 3
        // = 65535, which just fits.
        for (int i = 0; i < indices.Length; i++) indices[i] = (ushort)(i / 6 * 4 + twoTriangles[i % 6]);
        Rlgl.EnableVertexArray(_array);
        // Loaded while the array is bound, because a vertex array remembers its index buffer; Draw
        // then binds only the array.
        fixed (ushort* data = indices) _indices = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public void Draw(QuadBatch batch, in Matrix4x4 toClip, TextureStore textures)
    {
        var corners = batch.Corners.Items;
        if (corners.IsEmpty) return;
        _shader.Use();
        _shader.Set("uToClip", toClip);
        _shader.Set("uHasTexture", batch.Texture is null ? 0 : 1);
        if (batch.Texture is not null) _shader.SetTexture("uTexture", 0, textures.Find(batch.Texture).Id);
        Rlgl.EnableVertexArray(_array);
        while (!corners.IsEmpty)
        {
            // A multiple of four, so the cut splits no picture: 70000 corners go as 65536, then
            // 4464.
            int count = Math.Min(corners.Length, MostCorners);
            if (_corners.Fill(corners[..count])) LayOut();
            Rlgl.DrawVertexArrayElements(0, count / 4 * 6, null);
            corners = corners[count..];
        }
    }

    public void Dispose()
    {
        _shader.Dispose();
        _corners.Dispose();
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_indices);
    }

    private static void LayOut()
    {
        var layout = new VertexLayout(sizeof(QuadCorner), isPerCopy: false);
        layout.Floats(0, 3);
        layout.Floats(1, 2);
        layout.Color(2);
    }
}
