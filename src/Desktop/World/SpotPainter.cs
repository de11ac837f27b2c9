/*
 * Draws each GroundSpot as one instance of six corners. WorldPainter uses it for shadows and for
 * glows, and sets blending, culling and depth beforehand.
 */
using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Desktop.World;

/// <summary>Draws soft discs on the ground, all of a list in one call.</summary>
internal sealed unsafe class SpotPainter : IDisposable
{
    private const int CornersOfTwoTriangles = 6;

    private readonly ShaderProgram _shader = new("spot");
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly GpuBuffer<GroundSpot> _spots = new();

    public void Draw(ReadOnlySpan<GroundSpot> spots, in Matrix4x4 toClip)
    {
        if (spots.IsEmpty) return;
        _shader.Use();
        _shader.Set("uToClip", toClip);
        Rlgl.EnableVertexArray(_array);
        if (_spots.Fill(spots)) LayOut();
        // No buffer holds corners: the attributes step once per copy, so all six corners of a spot
        // read the same values.
        Rlgl.DrawVertexArrayInstanced(0, CornersOfTwoTriangles, spots.Length);
    }

    public void Dispose()
    {
        _shader.Dispose();
        _spots.Dispose();
        Rlgl.UnloadVertexArray(_array);
    }

    private static void LayOut()
    {
        // Offsets add up from call to call, 0, 12, 20, 24, so the order must match the fields of
        // GroundSpot.
        var layout = new VertexLayout(sizeof(GroundSpot), isPerCopy: true);
        layout.Floats(0, 3);
        layout.Floats(1, 2);
        layout.Floats(2, 1);
        layout.Color(3);
    }
}
