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
                if (!layer.ShapeNow(i).IsHitBy(origin, direction, nearest, out float distance)) continue;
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
        var ground = sphere.Bounds(center);
        int first = found.Count;
        for (uint layers = (uint)layerMask; layers != 0;)
        {
            var layer = _layers[LayerTable.TakeLowest(ref layers)];
            for (int i = 0; i < layer.Count; i++)
                if (layer.IsNear(i, ground) && sphere.Meets(layer.ShapeNow(i), Vector3.Zero)) found.Add(layer[i]);
        }

        found.Sort(first, found.Count - first, ByNumber);
    }

    /// <summary>
    /// Says that an object was put where it is, with all that hangs below it, and didn't run there: it touched nothing on the way.
    /// Very long steps are taken for jumps anyway.
    /// </summary>
    public void Jumped(Transform top)
    {
        foreach (var component in top.SceneObject.Components)
            if (component is Collider collider) collider.HasJumped = true;
        foreach (var child in top.ChildList) Jumped(child);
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
        foreach (var touch in collider.Touched) _news.Add(new Contact(Touch.Of(collider), touch, IsEnter: false));
        collider.Touched.Clear();
    }

    internal void Pass()
    {
        foreach (var layer in _layers) layer.Follow(Layers.Searches(layer.Number));
        uint sought = 0;
        for (int i = 0; i < _layers.Length; i++)
            if (_layers[i].Count > 0) sought |= Layers.SoughtBy(i);
        while (sought != 0) _layers[LayerTable.TakeLowest(ref sought)].LayGrid();
        foreach (var layer in _layers)
            if (Layers.Searches(layer.Number)) Search(layer);
        Tell();
    }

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
        others.FindNear(layer.GroundOf(slot), _near);
        foreach (int near in _near)
        {
            var other = others[near];
            // Two on the same searching layer find each other: the one that was there first tells.
            if (other.SceneObject == own.SceneObject || (others == layer && other.Number < own.Number)) continue;
            ref readonly var place = ref others.ShapeOf(near);
            if (!shape.Meets(place, step - others.StepOf(near))) continue;
            var touch = Touch.Of(other);
            if ((own.IsPaused || other.IsPaused) && !own.Touched.Contains(touch)) continue;
            // Who touched already and is apart now has left, though its step began inside.
            if (step != Vector3.Zero && !shape.Meets(place, Vector3.Zero) && own.Touched.Contains(touch)) continue;
            _touched.Add(touch);
        }
    }

    // Both lists are ordered alike, so one walk over them shows what is new and what is over.
    private void Compare(Collider collider)
    {
        _touched.Sort(Touch.ByNumber);
        var self = Touch.Of(collider);
        var before = collider.Touched;
        int news = _news.Count;
        int old = 0;
        foreach (var touch in _touched)
        {
            for (; old < before.Count && before[old].Number < touch.Number; old++) _news.Add(new Contact(self, before[old], IsEnter: false));
            if (old < before.Count && before[old].Number == touch.Number) old++;
            else _news.Add(new Contact(self, touch, IsEnter: true));
        }

        for (; old < before.Count; old++) _news.Add(new Contact(self, before[old], IsEnter: false));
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
            var contact = _news[i];
            // An answer may have switched one of them off, or paused the whole match.
            if (contact.IsEnter && !(contact.A.CanMeet && contact.B.CanMeet)) Drop(contact, count);
            else Tell(contact.A.Other, contact.B.Other, contact.IsEnter);
        }

        _news.RemoveRange(0, count);
    }

    // They never met: they need not part either, and once both can meet again, they are new to each other.
    private void Drop(Contact contact, int firstLaterNews)
    {
        contact.A.Other.Touched.Remove(contact.B);
        int parting = _news.IndexOf(contact with { IsEnter = false }, firstLaterNews);
        if (parting >= 0) _news.RemoveAt(parting);
    }

    private void Tell(Collider a, Collider b, bool isEnter)
    {
        using var ofA = _host.Borrow();
        using var ofB = _host.Borrow();
        // Asked before the first answer, which may take the other side away.
        a.FindListeners(ofA.Items);
        b.FindListeners(ofB.Items);
        foreach (var listener in ofA.Items) Tell(listener, a, b, isEnter);
        foreach (var listener in ofB.Items) Tell(listener, b, a, isEnter);
    }

    private void Tell(Component component, Collider mine, Collider other, bool isEnter)
    {
        var listener = (IContactListener)component;
        try
        {
            if (isEnter) listener.OnContactEnter(mine, other);
            else if (!component.IsDestroyed) listener.OnContactExit(mine, other);
        }
        catch (Exception e) when (_host.Survives(e, component))
        {
        }
    }

    private readonly record struct Contact(Touch A, Touch B, bool IsEnter);
}
