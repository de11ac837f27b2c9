using System.Numerics;
using Engine.Content;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>
/// A rectangle on the canvas. It holds to two anchors in its parent, given as shares of the parent's size. Where they are one point,
/// the rectangle has a size of its own or that of its content; where they lie apart, it grows with the parent.
/// A rectangle without another one above it is a canvas of the whole screen.
/// </summary>
public class RectTransform : Transform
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
    private (bool Width, bool Height) _isSized;

    /// <summary>Lower left anchor, as a share of the parent's size.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    /// <summary>Upper right anchor, as a share of the parent's size.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>The point of the rectangle that its position means and around which it turns, as a share of its size.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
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
            _isSized = (true, true);
            Set(ref _sizeOffset, value);
        }
    }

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

    /// <summary>Its lower left corner, from the lower left anchor.</summary>
    public Vector2 OffsetMin => _anchoredPosition - (_sizeOffset * _pivot);

    /// <summary>Its upper right corner, from the upper right anchor.</summary>
    public Vector2 OffsetMax => _anchoredPosition + (_sizeOffset * (Vector2.One - _pivot));

    /// <summary>Draws it and all that it holds in this place among the canvases, later and so higher for more. None stays in its parent's.</summary>
    public int? Order
    {
        get => _order;
        set
        {
            _order = value;
            RefreshCanvas();
        }
    }

    /// <summary>Its share of the room that is left over in a row or column.</summary>
    public float Flex { get; init; }

    /// <summary>Keeps its own place in a row, column or grid.</summary>
    public bool IsFree { get; set; }

    /// <summary>Of itself, in its own units.</summary>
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

    internal bool IsRoot => Parent is not RectTransform;

    internal bool StretchesWidth => _anchorMin.X != _anchorMax.X;

    internal bool StretchesHeight => _anchorMin.Y != _anchorMax.Y;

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
    public bool Covers(Vector2 screen)
    {
        var local = InverseTransformPoint(new Vector3(screen, 0));
        return Rect.Contains(new Vector2(local.X, local.Y));
    }

    /// <summary>A point of the screen in its own units, counted from its pivot.</summary>
    public Vector2 ToLocal(Vector2 screen)
    {
        var local = InverseTransformPoint(new Vector3(screen, 0));
        return new Vector2(local.X, local.Y);
    }

    /// <summary>Puts everything below it in place now, not only at the end of the frame.</summary>
    public void Rebuild() => Canvases.Arrange(this);

    /// <summary>Something changed that may move others: the canvas is put in order at the end of the frame.</summary>
    internal void MarkChanged() => Host.Canvases.MarkChanged();

    internal void Add(Widget widget)
    {
        _widgets.Add(widget);
        MarkChanged();
    }

    internal void Remove(Widget widget)
    {
        _widgets.Remove(widget);
        MarkChanged();
    }

    /// <summary>Asks its content for its size along an axis, 0 for the width. Heights come last: they may depend on widths.</summary>
    internal void Measure(int axis)
    {
        float wanted = 0;
        foreach (var widget in _widgets) wanted = MathF.Max(wanted, widget.Measure(axis));
        if (axis == 0 ? _isSized.Width : _isSized.Height) wanted = _sizeOffset[axis];
        Wanted = Wanted.WithElement(axis, wanted);
    }

    /// <summary>Takes its own place along an axis, once the parent has its size.</summary>
    internal void Fit(int axis)
    {
        if (IsRoot)
        {
            FillScreen();
            return;
        }

        var parent = (RectTransform)Parent!;
        float between = (_anchorMax[axis] - _anchorMin[axis]) * parent._size[axis];
        bool isSized = axis == 0 ? _isSized.Width || StretchesWidth : _isSized.Height || StretchesHeight;
        _size = _size.WithElement(axis, isSized ? between + _sizeOffset[axis] : Wanted[axis]);
        Place();
    }

    /// <summary>Takes the place that a row, column or grid gives it.</summary>
    /// <param name="axis">0 for the width.</param>
    /// <param name="start">From the parent's left or bottom side.</param>
    /// <param name="length">Its size.</param>
    internal void Assign(int axis, float start, float length)
    {
        var parent = (RectTransform)Parent!;
        _size = _size.WithElement(axis, length);
        float anchor = Lerp(_anchorMin[axis], _anchorMax[axis], _pivot[axis]) * parent._size[axis];
        _anchoredPosition = _anchoredPosition.WithElement(axis, start + (_pivot[axis] * length) - anchor);
        Place();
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

    private static float Lerp(float from, float to, float t) => from + ((to - from) * t);

    private void Set(ref Vector2 value, Vector2 now)
    {
        if (value == now) return;
        value = now;
        Refit();
    }

    // As one attribute may come before the other, each takes both into account.
    private void Hold()
    {
        var point = _anchor switch
        {
            EAnchor.Left => new Vector2(0, 0.5f),
            EAnchor.Right => new Vector2(1, 0.5f),
            EAnchor.Top => new Vector2(0.5f, 1),
            EAnchor.Bottom => new Vector2(0.5f, 0),
            EAnchor.TopLeft => new Vector2(0, 1),
            EAnchor.TopRight => Vector2.One,
            EAnchor.BottomLeft => Vector2.Zero,
            EAnchor.BottomRight => new Vector2(1, 0),
            _ => new Vector2(0.5f),
        };
        bool wide = _stretch is EStretch.Width or EStretch.All, high = _stretch is EStretch.Height or EStretch.All;
        _anchorMin = new Vector2(wide ? 0 : point.X, high ? 0 : point.Y);
        _anchorMax = new Vector2(wide ? 1 : point.X, high ? 1 : point.Y);
        _pivot = new Vector2(wide ? 0.5f : point.X, high ? 0.5f : point.Y);
        if (wide) SetSides(0, _margin.X, _margin.Z);
        if (high) SetSides(1, _margin.Y, _margin.W);
        Refit();
    }

    private void SetLength(int axis, float length)
    {
        if (axis == 0) _isSized.Width = true;
        else _isSized.Height = true;
        // A side with a length of its own no longer grows with the parent.
        if (_stretch == EStretch.All) _stretch = axis == 0 ? EStretch.Height : EStretch.Width;
        else if (_stretch == (axis == 0 ? EStretch.Width : EStretch.Height)) _stretch = EStretch.None;
        _sizeOffset = _sizeOffset.WithElement(axis, length);
        if (_anchorMin[axis] != _anchorMax[axis]) Hold();
        else Refit();
    }

    private void SetSides(int axis, float start, float end)
    {
        _sizeOffset = _sizeOffset.WithElement(axis, -start - end);
        _anchoredPosition = _anchoredPosition.WithElement(axis, Lerp(start, -end, _pivot[axis]));
    }

    // Known at once where it depends on nothing but the parent, so that code can go on with it in the same frame.
    private void Refit()
    {
        if (SceneObject.IsPrototype && IsRoot) return;
        var before = _size;
        Fit(0);
        Fit(1);
        if (before != _size)
        {
            foreach (var child in Children)
                if (child is RectTransform rect) rect.Refit();
        }

        if (IsActiveAndEnabled) MarkChanged();
    }

    private void FillScreen()
    {
        _size = Canvases.Size;
        _pivot = new Vector2(0.5f);
        SetPlacedPosition(new Vector3(Drawing.Screen.Width / 2f, Drawing.Screen.Height / 2f, 0));
        LocalScale = new Vector3(Canvases.PixelsPerUnit);
    }

    private Vector2 AnchorPoint()
    {
        var parent = (RectTransform)Parent!;
        var anchor = _anchorMin + ((_anchorMax - _anchorMin) * _pivot);
        return (anchor - parent._pivot) * parent._size;
    }

    private void Place()
    {
        if (!IsRoot) SetPlacedPosition(new Vector3(AnchorPoint() + _anchoredPosition, LocalPosition.Z));
    }

    private void RefreshCanvas()
    {
        bool isCanvas = IsActiveAndEnabled && (IsRoot || _order is not null);
        if (isCanvas) Host.Canvases.Add(this);
        else Host.Canvases.Remove(this);
    }
}
