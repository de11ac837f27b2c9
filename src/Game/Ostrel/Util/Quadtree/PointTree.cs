using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Ostrel.Util.Quadtree;

/// <summary>Items at points of a plane, sorted into cells; finds the nearest one within a point's own cell.</summary>
public sealed class PointTree<T>(Vector2 center, Vector2 size, int depthLimit)
    where T : notnull
{
    private readonly PointNode<T> _rootNode = new(center, size, 1, depthLimit);

    public void Add(T item, Vector2 pos) => _rootNode.Add(item, pos);

    public void Remove(T item) => _rootNode.Remove(item);

    /// <summary>Takes every item out; the tree can be filled again.</summary>
    public void Clear() => _rootNode.Clear();

    public bool TryGetNearby(Vector2 pos, [MaybeNullWhen(false)] out T item) => _rootNode.TryGetNearby(pos, out item);
}
