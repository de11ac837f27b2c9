/*
 * Uploads a mesh's vertices and indices once and then draws any number of copies of it with one
 * instanced call. The vertex array ties together the fixed buffers and the growing buffer of
 * copies: slots 0 to 3 advance with each vertex, 4 to 10 with each copy.
 */
using System.Runtime.CompilerServices;
using Engine.Drawing;
using Raylib_cs;

namespace Desktop.World;

/// <summary>A mesh on the graphics card, with a kept buffer for its copies: each draw only fills that and makes one call.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private readonly uint _array;
    private readonly uint _vertices;
    private readonly uint _indices;
    private readonly int _indexCount;
    private readonly GpuBuffer<MeshCopy> _copies = new();

    public GpuMesh(Engine.Drawing.Mesh mesh)
    {
        _indexCount = mesh.Indices.Length;
        _array = Rlgl.LoadVertexArray();
        // Must be bound before the buffers are loaded, as it records the attribute layout and the
        // index buffer.
        Rlgl.EnableVertexArray(_array);
        fixed (MeshVertex* data = mesh.Vertices) _vertices = Rlgl.LoadVertexBuffer(data, mesh.Vertices.Length * sizeof(MeshVertex), false);
        var layout = new VertexLayout(sizeof(MeshVertex), isPerCopy: false);
        layout.Floats(0, 3);
        layout.Floats(1, 3);
        layout.Color(2);
        layout.Floats(3, 2);
        fixed (ushort* data = mesh.Indices) _indices = Rlgl.LoadVertexBufferElement(data, mesh.Indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public void Draw(ReadOnlySpan<MeshCopy> copies)
    {
        Rlgl.EnableVertexArray(_array);
        // Attributes point at a particular buffer, so a replaced one needs its layout told again.
        // Ten copies make room for 16; the 17th brings a new buffer for 32.
        if (_copies.Fill(copies)) LayOutCopies();
        Rlgl.DrawVertexArrayElementsInstanced(0, _indexCount, null, copies.Length);
    }

    public void Dispose()
    {
        _copies.Dispose();
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }

    private static void LayOutCopies()
    {
        // These calls give a slot and a size but no offset, so they must keep to the order of
        // MeshCopy's fields.
        var layout = new VertexLayout(Unsafe.SizeOf<MeshCopy>(), isPerCopy: true);
        layout.Floats(4, 3);
        layout.Floats(5, 3);
        layout.Floats(6, 3);
        layout.Floats(7, 3);
        layout.Color(8);
        layout.Color(9);
        layout.Floats(10, 2);
    }
}
