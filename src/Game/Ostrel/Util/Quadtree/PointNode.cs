/*
 * Divides a rectangle into quarters down to a depth limit and keeps items in the smallest cells.
 * Add and TryGetNearby follow one path down through ChildAt, so a search sees only the cell of its
 * point, even when a neighbouring cell has a closer item. Remove and Clear get no point and
 * therefore walk all nodes.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;

namespace Ostrel.Util.Quadtree;

/// <summary>A rectangle of the plane: at the last depth it holds items, before that four smaller ones.</summary>
public sealed class PointNode<T>
    where T : notnull
{
    private readonly Vector2 _boundLeftBottom;
    private readonly Vector2 _boundRightTop;
    private readonly Dictionary<int, Data> _dataSet = [];
    private readonly List<PointNode<T>> _childNodes = [];

    public PointNode(Vector2 center, Vector2 size, int depth, int depthLimit)
    {
        Center = center;
        Size = new Vector3(size, 0);
        _boundLeftBottom = center - size / 2;
        _boundRightTop = center + size / 2;
        // PointTree starts at depth 1: a limit of 1 leaves the root as the only cell, a limit of 3
        // gives 4 x 4 = 16 cells.
        if (depth >= depthLimit) return;
        // Left before right, bottom before top: a point on a shared edge belongs to the first.
        foreach (float y in new[] { -0.25f, 0.25f })
            foreach (float x in new[] { -0.25f, 0.25f })
                _childNodes.Add(new PointNode<T>(center + size * new Vector2(x, y), size / 2, depth + 1, depthLimit));
    }

    public Vector2 Center { get; }

    public Vector3 Size { get; }

    private bool IsLastDepth => _childNodes.Count == 0;

    public bool InBound(Vector2 pos) =>
        pos.X >= _boundLeftBottom.X && pos.X <= _boundRightTop.X && pos.Y >= _boundLeftBottom.Y && pos.Y <= _boundRightTop.Y;

    public void Add(T item, Vector2 pos)
    {
        // The hash code is the key, so it must not change while the item is here. Adding an item
        // again in the same cell replaces its point; one that moves to another cell has to be
        // removed first.
        if (IsLastDepth) _dataSet[item.GetHashCode()] = new Data(item, pos);
        else if (ChildAt(pos) is { } child) child.Add(item, pos);
        else Host.Current.Log.Error($"[Ostrel.Util.Quadtree.Node.Add] 정보를 추가하지 못했습니다. pos: {pos}");
    }

    public void Remove(T item)
    {
        _dataSet.Remove(item.GetHashCode());
        foreach (var child in _childNodes) child.Remove(item);
    }

    public void Clear()
    {
        _dataSet.Clear();
        foreach (var child in _childNodes) child.Clear();
    }

    public bool TryGetNearby(Vector2 pos, [MaybeNullWhen(false)] out T item)
    {
        item = default;
        // Above the last depth a point outside all children finds nothing.
        if (!IsLastDepth) return ChildAt(pos) is { } child && child.TryGetNearby(pos, out item);
        float nearest = float.MaxValue;
        foreach (var data in _dataSet.Values)
        {
            float distance = Vector2.DistanceSquared(data.Pos, pos);
            // Squared distances have the same order as real ones and need no root. At equal
            // distance the item met first stays.
            if (distance >= nearest) continue;
            nearest = distance;
            item = data.Target;
        }

        return _dataSet.Count > 0 && item is not null;
    }

    private PointNode<T>? ChildAt(Vector2 pos)
    {
        foreach (var child in _childNodes)
            if (child.InBound(pos)) return child;
        return null;
    }

    private readonly record struct Data(T Target, Vector2 Pos);
}
