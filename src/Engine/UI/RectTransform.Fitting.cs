using System.Numerics;

namespace Engine.UI;

/// <summary>How it finds its size and place, from its anchors, its parent and what its content asks for.</summary>
public partial class RectTransform
{
    /// <summary>Along an axis, 0 for the width.</summary>
    internal bool Grows(int axis) => axis == 0 ? _growsWide : _growsHigh;

    /// <summary>Asks its content for its size along an axis, 0 for the width. Heights come last: they may depend on widths.</summary>
    internal void Measure(int axis)
    {
        float wanted = 0;
        foreach (var widget in _widgets) wanted = MathF.Max(wanted, widget.Measure(axis));
        if (axis == 0) wanted = MathF.Max(MinWidth, MathF.Min(MaxWidth, wanted));
        if (!float.IsNaN(_ownSize[axis])) wanted = _ownSize[axis];
        Wanted = Wanted.WithElement(axis, KeepsSize ? _size[axis] : wanted);
    }

    /// <summary>Takes its own place along an axis, once the parent has its size.</summary>
    internal void Fit(int axis)
    {
        if (IsRoot)
        {
            FillScreen();
            return;
        }

        if (!Grows(axis) && !KeepsSize)
            _sizeOffset = _sizeOffset.WithElement(axis, float.IsNaN(_ownSize[axis]) ? Wanted[axis] : _ownSize[axis]);
        float between = (_anchorMax[axis] - _anchorMin[axis]) * ((RectTransform)Parent!)._size[axis];
        _size = _size.WithElement(axis, between + _sizeOffset[axis]);
        Place();
    }

    /// <summary>Takes the place that a row, column or grid gives it, held at the parent's upper left.</summary>
    /// <param name="axis">0 for the width.</param>
    /// <param name="start">From the parent's left or bottom side.</param>
    /// <param name="length">Its size.</param>
    internal void Assign(int axis, float start, float length)
    {
        var parent = (RectTransform)Parent!;
        _anchorMin = _anchorMin.WithElement(axis, axis);
        _anchorMax = _anchorMax.WithElement(axis, axis);
        _size = _size.WithElement(axis, length);
        _sizeOffset = _sizeOffset.WithElement(axis, length);
        _anchoredPosition = _anchoredPosition.WithElement(axis, start + (_pivot[axis] * length) - (axis * parent._size[axis]));
        Place();
    }

    private static float Lerp(float from, float to, float t) => from + ((to - from) * t);

    private void SetAnchors(Vector2 min, Vector2 max)
    {
        if (_anchorMin == min && _anchorMax == max) return;
        (_anchorMin, _anchorMax) = (min, max);
        (_growsWide, _growsHigh) = (min.X != max.X, min.Y != max.Y);
        Refit();
    }

    private void SetCorners(Vector2 min, Vector2 max)
    {
        SizeOffset = max - min;
        AnchoredPosition = min + ((max - min) * _pivot);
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
        (_growsWide, _growsHigh) = (_stretch is EStretch.Width or EStretch.All, _stretch is EStretch.Height or EStretch.All);
        _anchorMin = new Vector2(_growsWide ? 0 : point.X, _growsHigh ? 0 : point.Y);
        _anchorMax = new Vector2(_growsWide ? 1 : point.X, _growsHigh ? 1 : point.Y);
        _pivot = new Vector2(_growsWide ? 0.5f : point.X, _growsHigh ? 0.5f : point.Y);
        if (_growsWide) SetSides(0, _margin.X, _margin.Z);
        if (_growsHigh) SetSides(1, _margin.Y, _margin.W);
        Refit();
    }

    // A side with a length of its own no longer grows with the parent.
    private void SetLength(int axis, float length)
    {
        (_ownSize, KeepsSize) = (_ownSize.WithElement(axis, length), false);
        if (!Grows(axis))
        {
            Refit();
            return;
        }

        if (_stretch is not EStretch.None)
        {
            _stretch = _stretch == EStretch.All ? (axis == 0 ? EStretch.Height : EStretch.Width) : EStretch.None;
            Hold();
            return;
        }

        float middle = Lerp(_anchorMin[axis], _anchorMax[axis], _pivot[axis]);
        SetAnchors(_anchorMin.WithElement(axis, middle), _anchorMax.WithElement(axis, middle));
    }

    private void SetSides(int axis, float start, float end)
    {
        _sizeOffset = _sizeOffset.WithElement(axis, -start - end);
        _anchoredPosition = _anchoredPosition.WithElement(axis, Lerp(start, -end, _pivot[axis]));
    }

    // Known at once where it depends on nothing but the parent, so that code can go on with it in the same frame.
    private void Refit()
    {
        if (!HasObject || (SceneObject.IsPrototype && IsRoot)) return;
        var before = _size;
        Fit(0);
        Fit(1);
        if (before != _size)
        {
            foreach (var child in ChildList)
                if (child is RectTransform rect) rect.Refit();
        }

        if (IsActiveAndEnabled) MarkChanged();
    }

    private void FillScreen()
    {
        _size = Canvases.Size;
        SetPlacedPosition(new Vector3(_pivot.X * Drawing.Screen.Width, _pivot.Y * Drawing.Screen.Height, 0));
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
}
