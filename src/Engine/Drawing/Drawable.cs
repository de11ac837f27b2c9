using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// A component that shows in the world. It is asked to draw itself only for cameras that see it, and hears when the last one
/// loses sight of it.
/// </summary>
public abstract class Drawable : Component
{
    private Vector3 _center;
    private float _radius;
    private int _placeStamp = -1;

    /// <summary>Called with true when a camera sees it again, with false when none does any more.</summary>
    public event Action<bool>? SeenChanged;

    /// <summary>Whether a camera saw it in the last frame. Counts as seen until a frame shows otherwise.</summary>
    public bool IsSeen { get; private set; } = true;

    /// <summary>Drawn over everything else, far ones first.</summary>
    internal virtual bool IsOnTop => false;

    /// <summary>No part of it reaches higher.</summary>
    protected float Top => _center.Y + _radius;

    /// <summary>Its place in the scenery's list.</summary>
    internal int ScenerySlot { get; set; } = -1;

    /// <summary>
    /// A sphere around all that it draws, in the world. Asked again when the object moves or after <see cref="MarkResized"/>.
    /// </summary>
    protected abstract (Vector3 Center, float Radius) Surround();

    /// <summary>Adds what it draws to a camera's lists. Must allocate nothing.</summary>
    protected internal abstract void AddTo(Shot shot);

    protected override void OnEnabled() => Host.Scenery.Add(this);

    protected override void OnDisabled() => Host.Scenery.Remove(this);

    protected void MarkResized() => _placeStamp = -1;

    /// <summary>Draws it for every camera that sees it. True when that changes whether it is seen.</summary>
    internal bool ShowTo(List<Shot> shots)
    {
        int stamp = Transform.ChangeStamp;
        if (stamp != _placeStamp)
        {
            _placeStamp = stamp;
            (_center, _radius) = Surround();
        }

        bool isSeen = false;
        int layer = SceneObject.Layer;
        foreach (var shot in shots) isSeen |= shot.TakesIn(this, layer, _center, _radius);
        if (isSeen == IsSeen) return false;
        IsSeen = isSeen;
        return true;
    }

    internal void TellSeen()
    {
        if (IsActiveAndEnabled) SeenChanged?.Invoke(IsSeen);
    }
}
