using System.Numerics;

namespace Engine.UI;

/// <summary>Gives its children their places. Switch it off to move them freely from where they stand.</summary>
public abstract class LayoutGroup : Box
{
    private readonly List<RectTransform> _members = [];
    private Vector4 _padding;

    /// <summary>Free room at the left, bottom, right and top.</summary>
    public Vector4 Padding
    {
        get => _padding;
        set
        {
            if (_padding == value) return;
            _padding = value;
            MarkChanged();
        }
    }

    /// <summary>What it places, in the order of the children.</summary>
    private protected List<RectTransform> Members
    {
        get
        {
            _members.Clear();
            for (int i = 0; i < Place.ChildCount; i++)
                if (Place.Child(i) is RectTransform { IsActiveAndEnabled: true, IsFree: false } child) _members.Add(child);
            return _members;
        }
    }

    private protected virtual Vector4 Inner => _padding;

    protected override void OnEnabled()
    {
        KeepSizes(false);
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        // Only switched off, not hidden: it still shows, and nothing jumps.
        if (SceneObject.ActiveInHierarchy && !IsDestroyed) KeepSizes(true);
        else base.OnDisabled();
    }

    protected override void OnDestroyed() => Place.Remove(this);

    private protected float StartOf(int axis) => axis == 0 ? Inner.X : Inner.Y;

    private protected float PaddingAlong(int axis) => axis == 0 ? Inner.X + Inner.Z : Inner.Y + Inner.W;

    private void KeepSizes(bool keeps)
    {
        Place.KeepsSize = keeps;
        foreach (var child in Place.ChildList)
            if (child is RectTransform { IsFree: false } rect) rect.KeepsSize = keeps;
    }
}
