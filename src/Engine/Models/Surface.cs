using System.Numerics;

namespace Engine.Models;

/// <summary>A bare shape: points with their normals, and triangles in any winding.</summary>
internal sealed class Surface
{
    public List<(Vector3 Position, Vector3 Normal)> Points { get; } = [];

    public List<int> Corners { get; } = [];

    /// <summary>Points in rows and columns with triangles between neighbours; closed, the last column joins the first.</summary>
    public static Surface Grid(int rows, int columns, bool isClosed, Func<int, int, (Vector3 Position, Vector3 Normal)> point)
    {
        var surface = new Surface();
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
                surface.Points.Add(point(row, column));

        int last = isClosed ? columns : columns - 1;
        for (int row = 0; row + 1 < rows; row++)
        {
            for (int column = 0; column < last; column++)
            {
                int here = row * columns + column, next = row * columns + (column + 1) % columns;
                surface.AddQuad(here, next, next + columns, here + columns);
            }
        }

        return surface;
    }

    public void Add(Vector3 position, Vector3 normal) => Points.Add((position, normal));

    public void AddTriangle(int a, int b, int c) => Corners.AddRange([a, b, c]);

    public void AddQuad(int a, int b, int c, int d) => Corners.AddRange([a, b, d, b, c, d]);
}
