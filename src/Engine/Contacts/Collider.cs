using System.Numerics;

namespace Engine.Contacts;

/// <summary>A shape that touches others. What it may touch is decided by its object's layer when it is switched on.</summary>
public abstract class Collider : Component
{
    private int _placeStamp = -1;

    /// <summary>Its centre, relative to the object.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>What it touches now, for those on a layer that searches.</summary>
    internal List<Touch> Touched { get; } = [];

    internal IContactListener? Listener => GetInParents<IContactListener>();

    /// <summary>Grows with every collider that is switched on: the order in which contacts come.</summary>
    internal long Number { get; set; }

    internal ContactLayer? ContactLayer { get; set; }

    /// <summary>Its place in its layer's lists.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>The point of it that is nearest to another; one that lies inside is its own nearest.</summary>
    public Vector3 ClosestPoint(Vector3 point) => Shape().ClosestPoint(point);

    internal abstract ContactShape Shape();

    /// <summary>True when it moved or changed its size since the last call.</summary>
    internal bool HasChanged()
    {
        int stamp = Transform.ChangeStamp;
        if (stamp == _placeStamp) return false;
        _placeStamp = stamp;
        return true;
    }

    protected void MarkResized() => _placeStamp = -1;

    protected override void OnEnabled()
    {
        MarkResized();
        Host.Contacts.Add(this);
    }

    protected override void OnDisabled() => Host.Contacts.Remove(this);
}
