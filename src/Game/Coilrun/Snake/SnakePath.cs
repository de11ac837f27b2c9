using System.Numerics;
using Engine;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>
/// The way that a head has taken, as points one part distance apart, the newest first.
/// Every part stands the same share of the way between its own point and the one ahead of it.
/// </summary>
public sealed class SnakePath(int capacity)
{
    // From point to point the body would break at each corner. A few points at a time draw it round instead; the neck, which has
    // none of them ahead yet, stays close to the head's own way.
    private const int Reach = 4; // points to each side
    private const float FullyRound = 4; // parts behind the head

    private readonly ArrayDeque<Vector3> _points = new(Math.Max(capacity, 1));
    private readonly float[] _weights = [.. Enumerable.Range(-Reach, 2 * Reach).Select(point => WeightAt(point))];
    private readonly SnakeFolds _folds = new();
    private Vector3 _step;
    private float _covered;

    /// <summary>How far apart the points lie.</summary>
    public float PartDistance { get; private set; }

    /// <summary>Whether parts may be seen beside their places.</summary>
    public bool IsFolded => !_folds.IsEmpty;

    public int Count => _points.Count;

    public Vector3 this[int index]
    {
        get => _points.GetElement(index);
        set => _points.SetElement(index, value);
    }

    public void AddFirst(Vector3 point) => _points.AddFirst(point);

    public void AddLast(Vector3 point) => _points.AddLast(point);

    public void RemoveLast()
    {
        if (_points.Count > 0) _points.RemoveLast();
    }

    public void Clear()
    {
        _points.Clear();
        _folds.Clear();
    }

    /// <summary>Records how far the head has come; as many old points go as new ones are set.</summary>
    public void Follow(Vector3 head, float partDistance)
    {
        float distance = Vector3.Distance(head, _points.First);
        while (distance >= partDistance && partDistance > 0)
        {
            var newest = _points.First;
            _points.AddFirst(newest + Space.Normalize(head - newest) * partDistance);
            _points.RemoveLast();
            _folds.CountPoint();
            distance -= partDistance;
        }

        PartDistance = partDistance;
        _covered = partDistance > 0 ? Math.Clamp(distance / partDistance, 0, 1) : 0;
        var way = Space.Normalize(head - _points.First);
        _step = way * partDistance;
        _folds.Watch(this, way, _covered);
        for (int i = 0; i < _weights.Length; i++) _weights[i] = WeightAt(i - Reach + _covered);
    }

    /// <summary>Where the part at this place in the body stands now; the head is 0.</summary>
    public Vector3 PlaceOf(int part)
    {
        var own = _points.GetElement(part);
        var onWay = own + _covered * (_points.GetElement(part - 1) - own);
        var round = Vector3.Zero;
        for (int i = 0; i < _weights.Length; i++) round += _weights[i] * PointOrBeyond(part + i - Reach);
        return Vector3.Lerp(onWay, round, Math.Min(part / FullyRound, 1));
    }

    /// <summary>How far beside that place one sees it.</summary>
    public Vector3 ShiftOf(int part) => _folds.ShiftOf(this, part, _covered);

    /// <summary>A place on the way, also between two points and between the newest one and the head.</summary>
    public Vector3 PointAt(float index)
    {
        int before = (int)MathF.Floor(index);
        return Vector3.Lerp(PointOrBeyond(before), PointOrBeyond(before + 1), index - before);
    }

    // How much a point counts that lies so many part distances away: a bell over eight points, whose weights add up to 1.
    private static float WeightAt(float distance)
    {
        float x = Math.Abs(distance) / 2;
        return x < 1 ? (4 - (6 * x * x) + (3 * x * x * x)) / 12 : x < 2 ? (2 - x) * (2 - x) * (2 - x) / 12 : 0;
    }

    // Before the first point and behind the last one the way goes straight on.
    private Vector3 PointOrBeyond(int index)
    {
        if (index < 0) return _points.First - (index * _step);
        int last = _points.Count - 1;
        if (index <= last) return _points.GetElement(index);
        var end = _points.GetElement(last);
        return last > 0 ? end + ((index - last) * (end - _points.GetElement(last - 1))) : end;
    }
}
