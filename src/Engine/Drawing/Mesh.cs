using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// A shape with its colours, ready to be drawn in any number of copies. Triangles run counter-clockwise as seen from
/// outside; the outline is part of the mesh: the same triangles inside out, pushed along their normals when drawn.
/// </summary>
public sealed class Mesh
{
    public Mesh(string name, MeshVertex[] vertices, ushort[] indices, IReadOnlyList<MeshMark>? marks = null)
    {
        Name = name;
        Vertices = vertices;
        Indices = indices;
        Marks = marks ?? [];
        (Center, Radius) = EnclosingSphere(vertices);
    }

    public string Name { get; }

    public MeshVertex[] Vertices { get; }

    public ushort[] Indices { get; }

    public IReadOnlyList<MeshMark> Marks { get; }

    /// <summary>Centre of a sphere around all of it.</summary>
    public Vector3 Center { get; }

    public float Radius { get; }

    /// <summary>True once nobody needs the shape any more; the window then frees what it keeps for it.</summary>
    public bool IsReleased { get; private set; }

    public void Release() => IsReleased = true;

    private static (Vector3 Center, float Radius) EnclosingSphere(MeshVertex[] vertices)
    {
        if (vertices.Length == 0) return (Vector3.Zero, 0);
        var (low, high) = (vertices[0].Position, vertices[0].Position);
        foreach (var vertex in vertices)
        {
            low = Vector3.Min(low, vertex.Position);
            high = Vector3.Max(high, vertex.Position);
        }

        var center = (low + high) / 2;
        float furthest = 0;
        foreach (var vertex in vertices) furthest = MathF.Max(furthest, Vector3.DistanceSquared(center, vertex.Position));
        return (center, MathF.Sqrt(furthest));
    }
}
