/*
 * Builds a bevelled box and a bevelled plate as surfaces whose points carry the normal of the face
 * or side they lie on. Bevels get no points of their own: they are strung between those of
 * neighbouring faces, so their normals blend from one to the other. Everything is joined by index,
 * so the order in which points are added must not change. Winding is left uneven here, since
 * MeshBuilder turns triangles by their normals.
 */
using System.Numerics;

namespace Engine.Models;

/// <summary>Blocks and flat signs with their edges cut off.</summary>
internal static class CutShapes
{
    private static readonly int[] Signs = [-1, 1];

    /// <summary>
    /// A box of half size 1. The bevel is given for each axis, so that it stays even when the box is stretched.
    /// </summary>
    public static Surface Box(Vector3 bevel)
    {
        var surface = new Surface();
        for (int axis = 0; axis < 3; axis++)
        {
            foreach (int side in Signs)
            {
                int first = surface.Points.Count;
                foreach (var (right, up) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
                    AddCorner(surface, bevel, axis, side, right, up);
                surface.AddQuad(first, first + 1, first + 2, first + 3);
            }
        }

        // Edges and corners add no points but refer to the 24 of the faces, which must therefore
        // come first and start at index 0.
        AddCutEdges(surface);
        foreach (int x in Signs)
            foreach (int y in Signs)
                foreach (int z in Signs)
                    surface.AddTriangle(Corner(0, x, y, z), Corner(1, x, y, z), Corner(2, x, y, z));
        return surface;
    }

    /// <summary>A sign cut from an outline of x and y pairs, from -1 to 1 deep.</summary>
    public static Surface Plate(float[] corners, float bevel)
    {
        var outline = Polygon.CounterClockwise(corners);
        int count = outline.Length;
        var outward = Polygon.Outward(outline);
        var surface = new Surface();
        // Back to front, as the bands and faces below count on. The outer loops are drawn in by
        // the bevel and face along z; the inner ones keep the full outline and face sideways.
        AddLoop(bevel, -1, -1);
        AddLoop(0, -0.55f, 0);
        AddLoop(0, 0.55f, 0);
        AddLoop(bevel, 1, 1);
        for (int loop = 0; loop < 3; loop++)
        {
            for (int i = 0; i < count; i++)
            {
                // The last corner joins the first again: with 4 corners, loop 1 and i 3 give the
                // quad 7, 4, 8, 11.
                int here = loop * count + i, next = loop * count + (i + 1) % count;
                surface.AddQuad(here, next, next + count, here + count);
            }
        }

        var face = Polygon.Triangulate(outline);
        foreach (int corner in face) surface.Corners.Add(corner);
        foreach (int corner in face) surface.Corners.Add(corner + 3 * count);
        return surface;

        void AddLoop(float inset, float depth, float facing)
        {
            for (int i = 0; i < count; i++)
            {
                var aside = facing == 0 ? Vector2.Normalize(outward[i]) : Vector2.Zero;
                surface.Add(new Vector3(outline[i] - outward[i] * inset, depth), new Vector3(aside, facing));
            }
        }
    }

    private static void AddCorner(Surface surface, Vector3 bevel, int axis, int side, int right, int up)
    {
        int across = (axis + 1) % 3, along = (axis + 2) % 3;
        Vector3 position = default, normal = default;
        normal[axis] = position[axis] = side;
        // A bevel of 0.1 puts the corner at 0.9; on an axis stretched to twice its size that is
        // 0.2 from the edge.
        position[across] = right * (1 - bevel[across]);
        position[along] = up * (1 - bevel[along]);
        surface.Add(position, normal);
    }

    // Each of the twelve edges joins two faces.
    private static void AddCutEdges(Surface surface)
    {
        for (int axis = 0; axis < 3; axis++)
        {
            int across = (axis + 1) % 3, along = (axis + 2) % 3;
            foreach (int right in Signs)
            {
                foreach (int up in Signs)
                {
                    // Signs of the box corners at the two ends of the edge, which differ only
                    // along its axis.
                    Span<int> low = [0, 0, 0], high = [0, 0, 0];
                    (low[axis], high[axis]) = (-1, 1);
                    low[across] = high[across] = right;
                    low[along] = high[along] = up;
                    surface.AddQuad(
                        Corner(across, low[0], low[1], low[2]),
                        Corner(across, high[0], high[1], high[2]),
                        Corner(along, high[0], high[1], high[2]),
                        Corner(along, low[0], low[1], low[2]));
                }
            }
        }
    }

    /// <summary>The point of the face across <paramref name="axis"/> that lies at a corner of the box.</summary>
    private static int Corner(int axis, int x, int y, int z)
    {
        ReadOnlySpan<int> sign = [x, y, z];
        // Must match the order of corners in Box. Axis 1 at (1, 1, -1) reads z and x as (-1, 1),
        // place 3 of face 3, so point 15.
        int place = (sign[(axis + 1) % 3], sign[(axis + 2) % 3]) switch { (-1, -1) => 0, (1, -1) => 1, (1, 1) => 2, _ => 3 };
        return (axis * 2 + (sign[axis] > 0 ? 1 : 0)) * 4 + place;
    }
}
