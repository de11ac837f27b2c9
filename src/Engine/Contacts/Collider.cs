using System.Numerics;

namespace Engine.Contacts;

/// <summary>A shape that touches others. What it may touch is decided by its object's layer when it is switched on.</summary>
public abstract class Collider : Component
{
    private int _placeStamp = -1;

    /// <summary>Its centre, relative to the object.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>Nothing new is told of it while it is paused: what came to touch it meanwhile, and still does, is told afterwards.</summary>
    public bool IsPaused { get; set; }

    /// <summary>What it touches now, for those on a layer that searches.</summary>
    internal List<Touch> Touched { get; } = [];

    /// <summary>
    /// True until the next pass for what was put somewhere and didn't run there: nothing on the way was touched.
    /// </summary>
    internal bool HasJumped { get; set; }

    /// <summary>Grows with every collider that is switched on: the order in which contacts come.</summary>
    internal long Number { get; set; }

    internal ContactLayer? ContactLayer { get; set; }

    /// <summary>Whether it moved or changed its size since the last pass.</summary>
    internal bool IsChanged => Transform.ChangeStamp != _placeStamp;

    /// <summary>Its place in its layer's lists.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>The point of it that is nearest to another; one that lies inside is its own nearest.</summary>
    public Vector3 ClosestPoint(Vector3 point) => Shape().ClosestPoint(point);

    internal abstract ContactShape Shape();

    /// <summary>The same as <see cref="IsChanged"/>, which is false from here on until the next change.</summary>
    internal bool TakeChange()
    {
        int stamp = Transform.ChangeStamp;
        if (stamp == _placeStamp) return false;
        _placeStamp = stamp;
        return true;
    }

    /// <summary>Finds who hears for it: all listeners of the nearest object that has any, its own or one above it.</summary>
    internal void FindListeners(List<Component> found)
    {
        for (var t = Transform; t is not null && found.Count == 0; t = t.Parent)
        {
            var components = t.SceneObject.Components;
            // By index: an enumerator of a list seen through its interface would be allocated for every contact.
            for (int i = 0; i < components.Count; i++)
                if (components[i] is IContactListener) found.Add(components[i]);
        }
    }

    protected void MarkResized() => _placeStamp = -1;

    protected override void OnEnabled()
    {
        MarkResized();
        // Whoever wakes is often put in place only afterwards.
        HasJumped = true;
        Host.Contacts.Add(this);
    }

    protected override void OnDisabled() => Host.Contacts.Remove(this);
}
