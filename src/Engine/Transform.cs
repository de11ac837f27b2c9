using System.Numerics;
using Engine.Content;

namespace Engine;

/// <summary>An object's place in the world and in the tree. The place is kept relative to the parent.</summary>
public class Transform : Component
{
    private static readonly List<Transform> None = [];

    private List<Transform>? _children;
    private Transform? _parent;
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _localToWorld = Matrix4x4.Identity;
    private Matrix4x4 _worldToLocal = Matrix4x4.Identity;
    private Quaternion _rotation = Quaternion.Identity;
    private bool _standsAlone;
    private bool _isStale = true;
    private int _inverseStamp = -1;
    private int _changeStamp;

    public Transform? Parent => _parent;

    /// <summary>
    /// Its place counts from the world wherever its parent goes: for what lives and shows with an object, but stands elsewhere.
    /// </summary>
    public bool StandsAlone
    {
        get => _standsAlone;
        set
        {
            _standsAlone = value;
            Invalidate();
        }
    }

    public IReadOnlyList<Transform> Children => ChildList;

    public int ChildCount => _children?.Count ?? 0;

    [WrittenAs("position")]
    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value) return;
            _localPosition = value;
            OnMovedByHand();
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value) return;
            _localRotation = value;
            Invalidate();
        }
    }

    [WrittenAs("scale")]
    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value) return;
            _localScale = value;
            Invalidate();
        }
    }

    [WrittenAs("rotation")]
    public Vector3 LocalEuler
    {
        get => Space.ToEuler(_localRotation);
        set => LocalRotation = Space.FromEuler(value);
    }

    public Vector3 Position
    {
        get
        {
            Refresh();
            return _localToWorld.Translation;
        }
        set => LocalPosition = Frame is { } frame ? frame.InverseTransformPoint(value) : value;
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return _rotation;
        }
        set => LocalRotation = Frame is { } frame ? Quaternion.Normalize(Quaternion.Inverse(frame.Rotation) * value) : value;
    }

    public Vector3 Euler
    {
        get => Space.ToEuler(Rotation);
        set => Rotation = Space.FromEuler(value);
    }

    /// <summary>Size in the world along the object's own axes.</summary>
    public Vector3 WorldScale
    {
        get
        {
            var m = LocalToWorld;
            return new Vector3(
                new Vector3(m.M11, m.M12, m.M13).Length(),
                new Vector3(m.M21, m.M22, m.M23).Length(),
                new Vector3(m.M31, m.M32, m.M33).Length());
        }
    }

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Space.Look(value);
    }

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return _localToWorld;
        }
    }

    /// <summary>Everything at zero for an object that is squeezed flat: nothing in the world has one place on it then.</summary>
    public Matrix4x4 WorldToLocal
    {
        get
        {
            Refresh();
            // Kept, since many children are often placed under one parent in the same frame.
            if (_inverseStamp != _changeStamp)
            {
                _inverseStamp = _changeStamp;
                if (!Matrix4x4.Invert(_localToWorld, out _worldToLocal)) _worldToLocal = default;
            }

            return _worldToLocal;
        }
    }

    /// <summary>Differs from an earlier value when the place in the world has changed since.</summary>
    public int ChangeStamp
    {
        get
        {
            Refresh();
            return _changeStamp;
        }
    }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set => MoveAmongSiblings(value);
    }

    /// <summary>The same for the engine's own walks, which must not allocate.</summary>
    internal List<Transform> ChildList => _children ?? None;

    // From where its place counts.
    private Transform? Frame => _standsAlone ? null : _parent;

    private List<Transform> Siblings => _parent is null ? Host.RootList : _parent.ChildList;

    public Transform Child(int index) => Children[index];

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 world) => Vector3.Transform(world, WorldToLocal);

    /// <summary>Moves and turns in one go, in the world.</summary>
    public void SetPlace(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    /// <summary>Hangs the object under another one, or at the top level of the scene for none.</summary>
    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        if (parent == _parent && !SceneObject.IsPrototype) return;
        if (IsDestroyed || (parent is not null && (parent.IsDestroyed || parent.IsWithin(this))))
        {
            Host.Log.Error($"[Engine.Transform.SetParent] {Name} can't move under {parent?.Name ?? "nothing"}");
            return;
        }

        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        Detach();
        Attach(parent);
        Invalidate();
        if (keepWorldPlace)
        {
            Position = position;
            Rotation = rotation;
            var outer = Frame?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Divide(scale.X, outer.X), Divide(scale.Y, outer.Y), Divide(scale.Z, outer.Z));
        }

        SceneObject.RefreshActive();
    }

    public void SetAsFirstSibling() => MoveAmongSiblings(0);

    public void SetAsLastSibling() => MoveAmongSiblings(int.MaxValue);

    public bool IsWithin(Transform ancestor)
    {
        for (var t = this; t is not null; t = t._parent)
            if (t == ancestor) return true;
        return false;
    }

    /// <summary>The descendant at a path of names such as "Panel/Title", or none. Finds inactive objects too.</summary>
    public Transform? Find(string path)
    {
        var found = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            found = found.ChildNamed(path.AsSpan(part));
            if (found is null) return null;
        }

        return found;
    }

    internal void Attach(Transform? parent)
    {
        _parent = parent;
        if (parent is null) Host.RootList.Add(this);
        else (parent._children ??= []).Add(this);
        parent?.OnChildrenChanged();
        OnParentChanged();
    }

    internal void Detach()
    {
        if (!SceneObject.IsPrototype) Siblings.Remove(this);
        SceneObject.IsPrototype = false;
        _parent?.OnChildrenChanged();
    }

    /// <summary>
    /// It was removed, with all below it. Whoever still holds one of these objects, such as a manager its closed view, mustn't keep
    /// all the others in memory.
    /// </summary>
    internal void LetGo()
    {
        _parent = null;
        ForgetChildren();
    }

    /// <summary>The place relative to the parent, set by a layout and not by hand.</summary>
    private protected void SetPlacedPosition(Vector3 position)
    {
        if (_localPosition == position) return;
        _localPosition = position;
        Invalidate();
    }

    private protected virtual void OnMovedByHand()
    {
    }

    private protected virtual void OnParentChanged()
    {
    }

    private protected virtual void OnChildrenChanged()
    {
    }

    private static float Divide(float a, float b) => b == 0 ? 0 : a / b;

    private void ForgetChildren()
    {
        foreach (var child in ChildList) child.ForgetChildren();
        _children = null;
    }

    private Transform? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in ChildList)
            if (name.SequenceEqual(child.Name)) return child;
        return null;
    }

    private void MoveAmongSiblings(int index)
    {
        var siblings = Siblings;
        int now = siblings.IndexOf(this);
        if (now < 0) return;
        index = Math.Clamp(index, 0, siblings.Count - 1);
        if (now == index) return;
        siblings.RemoveAt(now);
        siblings.Insert(index, this);
        _parent?.OnChildrenChanged();
    }

    // Whoever is stale has only stale descendants but for those that stand alone, so the walk down ends early.
    private void Invalidate()
    {
        if (_isStale) return;
        _isStale = true;
        if (_children is null) return;
        foreach (var child in _children) child.Invalidate();
    }

    private void Refresh()
    {
        if (!_isStale) return;
        _localToWorld = Space.Place(_localPosition, _localRotation, _localScale);
        _rotation = _localRotation;
        if (Frame is { } frame)
        {
            frame.Refresh();
            _localToWorld *= frame._localToWorld;
            _rotation = frame._rotation * _localRotation;
        }

        _isStale = false;
        _changeStamp++;
    }
}
