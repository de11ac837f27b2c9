using System.Numerics;
using System.Runtime.CompilerServices;
using Desktop;
using Desktop.World;
using Engine;
using Engine.Drawing;
using Raylib_cs;
using Mesh = Engine.Drawing.Mesh;

namespace Benchmarks;

/// <summary>
/// Hands moving copies of one mesh to the graphics driver, as the window does and as bare as it gets. The driver should be one
/// that draws nothing, so that only the handing over is measured.
/// </summary>
internal sealed unsafe class CopyDrawing : IDisposable
{
    private const int Count = 1500;

    private readonly Mesh _mesh;
    private readonly FlatList<MeshCopy> _copies = new();
    private readonly ModelPainter _painter;
    private readonly Shot _shot;
    private readonly uint _array;
    private readonly uint _buffer;

    /// <param name="host">Has a camera that sees what <paramref name="mesh"/> is drawn for.</param>
    /// <param name="mesh">What is copied.</param>
    /// <exception cref="NoDisplayException">There is no display.</exception>
    public CopyDrawing(Host host, Mesh mesh)
    {
        NativeWindow.Open(64, 64, "Benchmarks", ConfigFlags.HiddenWindow);
        _mesh = mesh;
        _painter = new ModelPainter();
        host.Scenery.Draw(host.DrawList);
        _shot = host.DrawList.Shots[0];
        for (int i = 0; i < Count; i++) _copies.Add() = new MeshCopy { X = Vector3.UnitX, Y = Vector3.UnitY, Z = Vector3.UnitZ, Tint = ~0u };

        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        fixed (MeshVertex* data = mesh.Vertices) Rlgl.LoadVertexBuffer(data, mesh.Vertices.Length * sizeof(MeshVertex), false);
        var vertex = new VertexLayout(sizeof(MeshVertex), isPerCopy: false);
        vertex.Floats(0, 3);
        fixed (ushort* data = mesh.Indices) Rlgl.LoadVertexBufferElement(data, mesh.Indices.Length * sizeof(ushort), false);
        _buffer = Rlgl.LoadVertexBuffer(null, Count * sizeof(MeshCopy), true);
        var copy = new VertexLayout(sizeof(MeshCopy), isPerCopy: true);
        for (uint i = 4; i < 8; i++) copy.Floats(i, 3);
    }

    public static void Print()
    {
        using var host = new Host();
        new SceneObject("camera").Add<Engine.Drawing.Camera>();
        using var copies = new CopyDrawing(host, host.Models.Find("Bodies/Plain")!);
        var moving = Measurement.Of(copies.Move);
        var drawn = Measurement.Of(copies.DrawLikeTheWindow) - moving;
        var bare = Measurement.Of(copies.DrawBare) - moving;
        Report.Show("1,500 copies to the driver", drawn);
        Report.Show("  a bare draw with a kept buffer", bare);
        Report.ShowRatio("  ratio (2 at most)", [drawn], [bare]);
    }

    public void DrawLikeTheWindow()
    {
        Move();
        _painter.Begin(_shot, _shot.ToClip);
        _painter.Draw(_mesh, _copies);
    }

    /// <summary>One buffer filled, one call made.</summary>
    public void DrawBare()
    {
        Move();
        Rlgl.EnableVertexArray(_array);
        fixed (MeshCopy* data = _copies.Items) Rlgl.UpdateVertexBuffer(_buffer, data, Count * Unsafe.SizeOf<MeshCopy>(), 0);
        Rlgl.DrawVertexArrayElementsInstanced(0, _mesh.Indices.Length, null, Count);
    }

    public void Move()
    {
        _copies.Clear();
        foreach (ref var copy in _copies.Add(Count)) copy.Origin.X += 0.01f;
    }

    public void Dispose()
    {
        _painter.Dispose();
        Raylib.CloseWindow();
    }
}
