using System.Numerics;

namespace Engine.Models;

/// <summary>Flat outlines given by their corners.</summary>
internal static class Polygon
{
    public static Vector2[] CounterClockwise(float[] pairs)
    {
        var corners = new Vector2[pairs.Length / 2];
        for (int i = 0; i < corners.Length; i++) corners[i] = new Vector2(pairs[2 * i], pairs[2 * i + 1]);
        float area = 0;
        for (int i = 0; i < corners.Length; i++) area += Cross(corners[i], corners[(i + 1) % corners.Length]);
        if (area < 0) Array.Reverse(corners);
        return corners;
    }

    /// <summary>For each corner the way to move it so that both its edges move out by 1; sharp corners stop at 2.</summary>
    public static Vector2[] Outward(Vector2[] corners)
    {
        int count = corners.Length;
        var outward = new Vector2[count];
        for (int i = 0; i < count; i++)
        {
            var before = Space.Normalize(corners[i] - corners[(i + count - 1) % count]);
            var after = Space.Normalize(corners[(i + 1) % count] - corners[i]);
            var side = new Vector2(before.Y, -before.X);
            var middle = Space.Normalize(side + new Vector2(after.Y, -after.X));
            outward[i] = middle / MathF.Max(0.5f, Vector2.Dot(middle, side));
        }

        return outward;
    }

    /// <summary>Cuts ears off a counter-clockwise outline until nothing is left; three corner numbers a triangle.</summary>
    public static List<int> Triangulate(Vector2[] corners)
    {
        var left = Enumerable.Range(0, corners.Length).ToList();
        var triangles = new List<int>();
        while (left.Count > 3)
        {
            int ear = left.FindIndex(corner => IsEar(corners, left, left.IndexOf(corner)));
            // An outline that crosses itself has none: any corner will do to come to an end.
            if (ear < 0) ear = 0;
            triangles.AddRange([left[(ear + left.Count - 1) % left.Count], left[ear], left[(ear + 1) % left.Count]]);
            left.RemoveAt(ear);
        }

        triangles.AddRange(left);
        return triangles;
    }

    private static bool IsEar(Vector2[] corners, List<int> left, int i)
    {
        int before = left[(i + left.Count - 1) % left.Count], here = left[i], after = left[(i + 1) % left.Count];
        var (a, b, c) = (corners[before], corners[here], corners[after]);
        if (Cross(b - a, c - a) <= 0) return false;
        foreach (int other in left)
        {
            if (other == before || other == here || other == after) continue;
            var p = corners[other];
            if (Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0) return false;
        }

        return true;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
