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
    private readonly ArrayDeque<Vector3> _points = new(Math.Max(capacity, 1));
    private float _covered;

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

    public void Clear() => _points.Clear();

    /// <summary>Records how far the head has come; as many old points go as new ones are set.</summary>
    public void Follow(Vector3 head, float partDistance)
    {
        float distance = Vector3.Distance(head, _points.First);
        while (distance >= partDistance && partDistance > 0)
        {
            var newest = _points.First;
            _points.AddFirst(newest + Space.Normalize(head - newest) * partDistance);
            _points.RemoveLast();
            distance -= partDistance;
        }

        _covered = partDistance > 0 ? Math.Clamp(distance / partDistance, 0, 1) : 0;
    }

    /// <summary>Where the part at this place in the body stands now; the head is 0.</summary>
    public Vector3 PlaceOf(int part)
    {
        var own = _points.GetElement(part);
        return own + _covered * (_points.GetElement(part - 1) - own);
    }
}
