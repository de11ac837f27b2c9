using System.Numerics;

namespace Coilrun.Skits;

/// <summary>A smooth way through some points of the ground. Before the first and after the last one it goes straight on.</summary>
public sealed class Course
{
    private const int Steps = 24; // between two points

    private readonly List<Vector3> _places = [];
    private readonly List<float> _lengths = [0];

    /// <param name="corners">At least two, x and z each.</param>
    public Course(IReadOnlyList<Vector2> corners)
    {
        for (int i = 0; i + 1 < corners.Count; i++)
            for (int step = i == 0 ? 0 : 1; step <= Steps; step++) _places.Add(Between(corners, i, (float)step / Steps));
        for (int i = 1; i < _places.Count; i++) _lengths.Add(_lengths[^1] + Vector3.Distance(_places[i - 1], _places[i]));
    }

    /// <summary>How far it is from the first point to another one, counted from 0; 1.5 lies between two.</summary>
    public float LengthTo(float corner)
    {
        float at = Math.Clamp(corner * Steps, 0, _places.Count - 1);
        int before = Math.Min((int)at, _places.Count - 2);
        return float.Lerp(_lengths[before], _lengths[before + 1], at - before);
    }

    public Vector3 PlaceAt(float length)
    {
        int next = _lengths.BinarySearch(length);
        next = Math.Clamp(next < 0 ? ~next : next, 1, _places.Count - 1);
        float share = (length - _lengths[next - 1]) / (_lengths[next] - _lengths[next - 1]);
        return _places[next - 1] + ((_places[next] - _places[next - 1]) * share);
    }

    private static Vector3 Between(IReadOnlyList<Vector2> corners, int i, float t)
    {
        var (b, c) = (corners[i], corners[i + 1]);
        var a = i > 0 ? corners[i - 1] : (2 * b) - c;
        var d = i + 2 < corners.Count ? corners[i + 2] : (2 * c) - b;
        var place = ((2 * b) + ((c - a) * t) + (((2 * a) - (5 * b) + (4 * c) - d) * t * t) + (((3 * b) - a - (3 * c) + d) * t * t * t)) / 2;
        return new Vector3(place.X, 0, place.Y);
    }
}
