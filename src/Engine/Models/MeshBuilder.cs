/*
 * Collects placed surfaces in one list of vertices and one of indices, which Build turns into a
 * mesh. Each surface is moved first, then its vertices are added, then its triangles, shifted by
 * where those vertices begin. An outline is a second copy of the points, the hull, with its
 * triangles turned inside out.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Models;

/// <summary>Merges painted shapes into one mesh.</summary>
internal sealed class MeshBuilder
{
    /// <summary>
    /// Compared with a squared cross product. Edges of a box without bevel collapse to this, and
    /// normalizing a zero product would give no usable normal.
    /// </summary>
    private const float NoArea = 1e-12f;

    private readonly List<MeshVertex> _vertices = [];
    /// <summary>
    /// Wider than the mesh's indices, so that nothing wraps before Build has checked the count.
    /// </summary>
    private readonly List<int> _indices = [];
    private readonly List<MeshMark> _marks = [];

    public void Add(Surface surface, Matrix4x4 place, Paint paint)
    {
        var points = Move(surface, place);
        int shape = _vertices.Count;
        // A flat shape has no shared corners: each triangle brings its own.
        if (!paint.IsFlat) AddShape(surface, points, paint);
        // Taken before the loop, because facets add vertices during it.
        int hull = _vertices.Count;
        if (paint.Line > 0) AddHull(points, paint);

        for (int i = 0; i < surface.Corners.Count; i += 3)
        {
            int a = surface.Corners[i], b = surface.Corners[i + 1], c = surface.Corners[i + 2];
            var across = Vector3.Cross(points[b].Position - points[a].Position, points[c].Position - points[a].Position);
            if (across.LengthSquared() < NoArea) continue;
            // In a left-handed world the product of a counter-clockwise triangle points inward.
            if (Vector3.Dot(across, points[a].Normal + points[b].Normal + points[c].Normal) > 0) (b, c) = (c, b);
            else across = -across;

            if (paint.IsFlat)
                AddFacet([points[a].Position, points[b].Position, points[c].Position], Vector3.Normalize(across), paint);
            else _indices.AddRange([shape + a, shape + b, shape + c]);
            if (paint.Line > 0) _indices.AddRange([hull + a, hull + c, hull + b]);
        }
    }

    public void Add(MeshMark mark) => _marks.Add(mark);

    /// <summary>None when it has more corners than an index can count.</summary>
    public Mesh? Build(string name) => _vertices.Count > ushort.MaxValue
        ? null
        : new Mesh(name, [.. _vertices], [.. _indices.Select(i => (ushort)i)], _marks);

    private static (Vector3 Position, Vector3 Normal)[] Move(Surface surface, Matrix4x4 place)
    {
        // Normals stand upright on stretched shapes only when they are stretched the other way.
        Matrix4x4.Invert(place, out var inverse);
        // Stretched to double along x, a normal (1, 1, 0) becomes (0.5, 1, 0) before normalizing.
        // The place must have an inverse.
        var upright = Matrix4x4.Transpose(inverse);
        return [.. surface.Points.Select(point => (
            Vector3.Transform(point.Position, place),
            Vector3.Normalize(Vector3.TransformNormal(point.Normal, upright))))];
    }

    /// <summary>
    /// Alpha carries the gloss, so the colour's own alpha is dropped.
    /// </summary>
    private static uint Pack(Color color, float gloss) => color.WithAlpha(gloss).ToRgba32();

    private void AddShape(Surface surface, (Vector3 Position, Vector3 Normal)[] points, Paint paint)
    {
        for (int i = 0; i < points.Length; i++)
        {
            // Uses the normal from before the move, so the dark ends turn with the shape. With
            // Ends 0.4, a normal z of 1 leaves 0.6 of the colour, 0.5 leaves 0.95.
            float end = MathF.Abs(surface.Points[i].Normal.Z), dark = 1 - paint.Ends * end * end * end;
            AddVertex(points[i].Position, points[i].Normal, Pack(paint.Color * new Color(dark, dark, dark), paint.Gloss), 0, paint.Glow);
        }
    }

    private void AddHull((Vector3 Position, Vector3 Normal)[] points, Paint paint)
    {
        foreach (var (position, normal) in points) AddVertex(position, normal, Pack(paint.Outline, 0), paint.Line, 1);
    }

    private void AddFacet(ReadOnlySpan<Vector3> corners, Vector3 normal, Paint paint)
    {
        foreach (var corner in corners)
        {
            _indices.Add(_vertices.Count);
            AddVertex(corner, normal, Pack(paint.Color, paint.Gloss), 0, paint.Glow);
        }
    }

    private void AddVertex(Vector3 position, Vector3 normal, uint color, float line, float glow) =>
        _vertices.Add(new MeshVertex { Position = position, Normal = normal, ColorAndGloss = color, Line = line, Glow = glow });
}
