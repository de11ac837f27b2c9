using System.Numerics;
using Engine.Content;

namespace Engine.UI;

/// <summary>
/// A rectangle on the canvas. It holds to two anchors in its parent, given as shares of the parent's size. Where they are one point,
/// the rectangle has a size of its own or that of its content; where they lie apart, it grows with the parent.
/// A rectangle without another one above it is a canvas of the whole screen.
/// </summary>
public partial class RectTransform : Transform
{
    private readonly List<Widget> _widgets = [];
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _anchoredPosition;
    private Vector2 _sizeOffset;
    private Vector2 _size;
    private Vector4 _margin;
    private EAnchor _anchor;
    private EStretch _stretch;
    private int? _order;
    private bool _wasRoot;
    private bool _growsWide;
    private bool _growsHigh;

    // No number where it takes the size of its content.
    private Vector2 _ownSize = new(float.NaN);

    /// <summary>A point of the parent and of itself; replaces anchors and pivot.</summary>
    public EAnchor Anchor
    {
        get => _anchor;
        set
        {
            _anchor = value;
            Hold();
        }
    }

    /// <summary>The sides that grow with the parent.</summary>
    public EStretch Stretch
    {
        get => _stretch;
        set
        {
            _stretch = value;
            Hold();
        }
    }

    /// <summary>Room between the parent and the sides that grow with it: left, bottom, right, top.</summary>
    public Vector4 Margin
    {
        get => _margin;
        set
        {
            if (_margin == value) return;
            _margin = value;
            Hold();
        }
    }

    public float Width
    {
        get => _size.X;
        set => SetLength(0, value);
    }

    public float Height
    {
        get => _size.Y;
        set => SetLength(1, value);
    }

    // What follows says the same more exactly and comes later, so that a copy of all settings ends with it.

    /// <summary>Lower left anchor, as a share of the parent's size. A row, column or grid holds its children at their upper left.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => SetAnchors(value, _anchorMax);
    }

    /// <summary>Upper right anchor, as a share of the parent's size.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => SetAnchors(_anchorMin, value);
    }

    /// <summary>The point of the rectangle that its position means and around which it turns, as a share of its size.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            if (_pivot == value) return;
            _pivot = value;
            Refit();
        }
    }

    /// <summary>From the anchors to the pivot.</summary>
    [WrittenAs("at")]
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set
        {
            _anchoredPosition = value;
            Place();
        }
    }

    /// <summary>How much larger it is than the space between its anchors: its size, where they are one point.</summary>
    public Vector2 SizeOffset
    {
        get => _sizeOffset;
        set
        {
            var own = new Vector2(_growsWide ? _ownSize.X : value.X, _growsHigh ? _ownSize.Y : value.Y);
            if (_sizeOffset == value && _ownSize.Equals(own)) return;
            (_sizeOffset, _ownSize, KeepsSize) = (value, own, false);
            Refit();
        }
    }

    /// <summary>Its lower left corner, from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - (_sizeOffset * _pivot);
        set => SetCorners(value, OffsetMax);
    }

    /// <summary>Its upper right corner, from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + (_sizeOffset * (Vector2.One - _pivot));
        set => SetCorners(OffsetMin, value);
    }

    /// <summary>
    /// Draws it and all that it holds in this place among the canvases, later and so higher for more. None stays in its parent's.
    /// It also leaves the masks around it.
    /// </summary>
    public int? Order
    {
        get => _order;
        set
        {
            _order = value;
            RefreshCanvas();
        }
    }

    /// <summary>However little its content asks for, it is so wide.</summary>
    public float MinWidth { get; init; }

    /// <summary>However much its content asks for, it is no wider: texts in it are set smaller.</summary>
    public float MaxWidth { get; init; } = float.PositiveInfinity;

    /// <summary>Its share of the room that is left over in a row or column.</summary>
    public float Flex { get; init; }

    /// <summary>Keeps its own place in a row, column or grid.</summary>
    public bool IsFree { get; set; }

    /// <summary>The size of its area, in its own units.</summary>
    public Vector2 Size => _size;

    /// <summary>Around its own origin, the pivot.</summary>
    public Rect Rect => new(-_pivot.X * _size.X, -_pivot.Y * _size.Y, _size.X, _size.Y);

    internal CanvasGroup? Group { get; set; }

    internal Mask? Mask { get; set; }

    internal List<Widget> Widgets => _widgets;

    /// <summary>The size that its content asks for, width then height.</summary>
    internal Vector2 Wanted { get; private set; }

    /// <summary>Whether it stands in the canvases' list.</summary>
    internal bool IsCanvas { get; set; }

    /// <summary>Of a whole canvas: something in it may have to move.</summary>
    internal bool IsChanged { get; set; }

    /// <summary>True for a whole canvas that couldn't be put in order.</summary>
    internal bool IsInDisorder { get; set; }

    /// <summary>True for a canvas that couldn't be drawn the last time.</summary>
    internal bool IsUndrawable { get; set; }

    internal bool IsLeftOut => IsInDisorder || IsUndrawable;

    /// <summary>Stays as large as it is although nothing asks for that size, as when its layout is switched off.</summary>
    internal bool KeepsSize { get; set; }

    internal bool IsRoot => Parent is not RectTransform;

    /// <summary>The whole canvas that holds it.</summary>
    internal RectTransform Canvas
    {
        get
        {
            var canvas = this;
            while (canvas.Parent is RectTransform above) canvas = above;
            return canvas;
        }
    }

    // No way leads back from such a place, and every point of the screen would seem to be its middle.
    private bool IsShrunkToNothing => WorldToLocal.M44 == 0;

    /// <summary>Lower left, upper left, upper right and lower right corner in pixels of the screen.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = TransformPoint(new Vector3(rect.X, rect.Y, 0));
        corners[1] = TransformPoint(new Vector3(rect.X, rect.Top, 0));
        corners[2] = TransformPoint(new Vector3(rect.Right, rect.Top, 0));
        corners[3] = TransformPoint(new Vector3(rect.Right, rect.Y, 0));
    }

    /// <summary>Whether a point of the screen lies in it, however it is turned.</summary>
    public bool Covers(Vector2 screen) => !IsShrunkToNothing && Rect.Contains(ToLocal(screen));

    /// <summary>A point of the screen in its own units, counted from its pivot.</summary>
    public Vector2 ToLocal(Vector2 screen)
    {
        var local = InverseTransformPoint(new Vector3(screen, 0));
        return new Vector2(local.X, local.Y);
    }

    /// <summary>A point in its own units, counted from its pivot, on the screen.</summary>
    public Vector2 ToScreen(Vector2 local)
    {
        var screen = TransformPoint(new Vector3(local, 0));
        return new Vector2(screen.X, screen.Y);
    }

    /// <summary>Puts everything below it in place now, not only at the end of the frame.</summary>
    public void Rebuild() => Canvases.Arrange(this);

    /// <summary>Something changed that may move others: the canvas is put in order at the end of the frame.</summary>
    internal void MarkChanged() => Canvas.IsChanged = true;

    internal void Add(Widget widget)
    {
        if (!_widgets.Contains(widget)) _widgets.Add(widget);
        MarkChanged();
    }

    internal void Remove(Widget widget)
    {
        _widgets.Remove(widget);
        MarkChanged();
    }

    protected override void OnEnabled()
    {
        RefreshCanvas();
        MarkChanged();
    }

    protected override void OnDisabled()
    {
        Host.Canvases.Remove(this);
        MarkChanged();
    }

    private protected override void OnParentChanged()
    {
        if (IsActiveAndEnabled) RefreshCanvas();
        // Only once, so that a whole canvas can grow and shrink like anything else.
        if (IsRoot != _wasRoot) LocalScale = IsRoot ? LocalScale * Canvases.PixelsPerUnit : LocalScale / Canvases.PixelsPerUnit;
        _wasRoot = IsRoot;
        Refit();
    }

    private protected override void OnChildrenChanged()
    {
        if (IsActiveAndEnabled) MarkChanged();
    }

    private protected override void OnMovedByHand()
    {
        if (!IsRoot) _anchoredPosition = new Vector2(LocalPosition.X, LocalPosition.Y) - AnchorPoint();
    }

    private void RefreshCanvas()
    {
        bool isCanvas = IsActiveAndEnabled && (IsRoot || _order is not null);
        if (isCanvas) Host.Canvases.Add(this);
        else Host.Canvases.Remove(this);
    }
}
