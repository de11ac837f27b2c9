using System.Numerics;

namespace Engine.Contacts;

/// <summary>
/// Finds what touches in one pass a frame, over everything that moved since the last one, and tells both sides of each new
/// contact. Only colliders on a layer that searches look around; thousands of others cost next to nothing.
/// </summary>
public sealed class ContactWorld
{
    private static readonly IComparer<Collider> ByNumber = Comparer<Collider>.Create(static (a, b) => a.Number.CompareTo(b.Number));

    private readonly Host _host;
    private readonly ContactLayer[] _layers = new ContactLayer[LayerTable.Count];
    private readonly List<int> _near = [];
    private readonly List<Touch> _touched = [];
    private readonly List<Contact> _news = [];
    private long _numbers;

    internal ContactWorld(Host host)
    {
        _host = host;
        for (int i = 0; i < _layers.Length; i++) _layers[i] = new ContactLayer(i);
    }

    /// <summary>The names of the layers and which of them meet.</summary>
    public LayerTable Layers { get; } = new();

    /// <summary>The first collider on a ray. One in which the ray begins is not seen.</summary>
    public bool Ray(Vector3 origin, Vector3 direction, float length, int layerMask, out RayHit hit)
    {
        hit = default;
        direction = Space.Normalize(direction);
        if (direction == Vector3.Zero) return false;
        float nearest = length;
        for (uint layers = (uint)layerMask; layers != 0;)
        {
            var layer = _layers[LayerTable.TakeLowest(ref layers)];
            for (int i = 0; i < layer.Count; i++)
            {
                if (!layer[i].Shape().IsHitBy(origin, direction, nearest, out float distance)) continue;
                nearest = distance;
                hit = new RayHit(layer[i], origin + direction * distance, distance);
            }
        }

        return hit.Collider is not null;
    }

    /// <summary>Adds everything that touches a sphere, in the order in which it was switched on.</summary>
    public void Overlap(Vector3 center, float radius, int layerMask, List<Collider> found)
    {
        var sphere = ContactShape.Sphere(center, radius);
        int first = found.Count;
        for (uint layers = (uint)layerMask; layers != 0;)
        {
            var layer = _layers[LayerTable.TakeLowest(ref layers)];
            for (int i = 0; i < layer.Count; i++)
                if (sphere.Meets(layer[i].Shape(), Vector3.Zero)) found.Add(layer[i]);
        }

        found.Sort(first, found.Count - first, ByNumber);
    }

    internal void Add(Collider collider)
    {
        collider.Number = ++_numbers;
        collider.ContactLayer = _layers[collider.SceneObject.Layer];
        collider.ContactLayer.Add(collider);
    }

    internal void Remove(Collider collider)
    {
        collider.ContactLayer?.Remove(collider);
        collider.ContactLayer = null;
        // Whoever was touched by it hears in the next pass that it is gone.
        foreach (var touch in collider.Touched) _news.Add(new Contact(collider, touch.Other, IsEnter: false));
        collider.Touched.Clear();
    }

    internal void Pass()
    {
        foreach (var layer in _layers) layer.Follow();
        uint sought = 0;
        for (int i = 0; i < _layers.Length; i++)
            if (_layers[i].Count > 0) sought |= Layers.SoughtBy(i);
        while (sought != 0) _layers[LayerTable.TakeLowest(ref sought)].LayGrid();
        foreach (var layer in _layers)
            if (Layers.Searches(layer.Number)) Search(layer);
        Tell();
    }

    private static bool IsOn(Collider collider) => collider.ContactLayer is not null;

    private static void Forget(Collider collider, Collider other) => collider.Touched.RemoveAll(touch => touch.Other == other);

    private void Search(ContactLayer layer)
    {
        for (int slot = 0; slot < layer.Count; slot++)
        {
            _touched.Clear();
            for (uint others = Layers.SoughtBy(layer.Number); others != 0;)
                FindTouched(layer, slot, _layers[LayerTable.TakeLowest(ref others)]);
            Compare(layer[slot]);
        }
    }

    private void FindTouched(ContactLayer layer, int slot, ContactLayer others)
    {
        if (others.Count == 0) return;
        ref readonly var shape = ref layer.ShapeOf(slot);
        var step = layer.StepOf(slot);
        var own = layer[slot];
        _near.Clear();
        others.FindNear(shape.Bounds(shape.Centre - step), _near);
        foreach (int near in _near)
        {
            var other = others[near];
            // Two on the same searching layer find each other: the one that was there first tells.
            if (other.SceneObject == own.SceneObject || (others == layer && other.Number < own.Number)) continue;
            if (shape.Meets(others.ShapeOf(near), step - others.StepOf(near))) _touched.Add(new Touch(other, other.Number));
        }
    }

    // Both lists are ordered alike, so one walk over them shows what is new and what is over.
    private void Compare(Collider collider)
    {
        _touched.Sort(Touch.ByNumber);
        var before = collider.Touched;
        int news = _news.Count;
        int old = 0;
        foreach (var touch in _touched)
        {
            for (; old < before.Count && before[old].Number < touch.Number; old++) _news.Add(new Contact(collider, before[old].Other, IsEnter: false));
            if (old < before.Count && before[old].Number == touch.Number) old++;
            else _news.Add(new Contact(collider, touch.Other, IsEnter: true));
        }

        for (; old < before.Count; old++) _news.Add(new Contact(collider, before[old].Other, IsEnter: false));
        if (_news.Count == news) return;
        before.Clear();
        before.AddRange(_touched);
    }

    // Telling may switch colliders off and on and so bring further news, which wait for the next pass.
    private void Tell()
    {
        int count = _news.Count;
        for (int i = 0; i < count; i++)
        {
            var (a, b, isEnter) = _news[i];
            if (isEnter && !(IsOn(a) && IsOn(b)))
            {
                // Dropped, and forgotten too: should it be on again, it is new.
                Forget(a, b);
                continue;
            }

            // Asked before the first answer, which may take the other side away.
            var (first, second) = (a.Listener, b.Listener);
            Tell(first, a, b, isEnter);
            Tell(second, b, a, isEnter);
        }

        _news.RemoveRange(0, count);
    }

    private void Tell(IContactListener? listener, Collider mine, Collider other, bool isEnter)
    {
        try
        {
            if (isEnter) listener?.OnContactEnter(mine, other);
            else if (!mine.IsDestroyed) listener?.OnContactExit(mine, other);
        }
        catch (Exception e) when (_host.Survives(e, mine))
        {
        }
    }

    private readonly record struct Contact(Collider A, Collider B, bool IsEnter);
}
