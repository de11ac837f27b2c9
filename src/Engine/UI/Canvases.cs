using System.Numerics;
using Engine.Drawing;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>All canvases of a host: orders what they hold, draws it, and finds what lies under a point.</summary>
public sealed class Canvases
{
    /// <summary>Pixels of the game's screen for a unit of the canvas.</summary>
    public const float PixelsPerUnit = 1.5f;

    /// <summary>Of every whole canvas, in its units.</summary>
    public static readonly Vector2 Size = new(Screen.Width / PixelsPerUnit, Screen.Height / PixelsPerUnit);

    private static readonly Rect Everything = new(0, 0, Screen.Width, Screen.Height);

    private readonly List<RectTransform> _canvases = [];
    private readonly List<RectTransform> _arranged = [];
    private bool _isChanged;

    /// <summary>What lies under a point of the screen, topmost first.</summary>
    public List<Widget> FindAt(Vector2 screen)
    {
        var found = new List<Widget>();
        Sort();
        for (int i = _canvases.Count - 1; i >= 0; i--)
            if (IsOpen(_canvases[i])) FindAt(_canvases[i], screen, found);
        return found;
    }

    internal static void Arrange(RectTransform top)
    {
        for (int axis = 0; axis < 2; axis++)
        {
            Measure(top, axis);
            top.Fit(axis);
            ArrangeChildren(top, axis);
        }
    }

    internal void MarkChanged() => _isChanged = true;

    internal void Add(RectTransform canvas)
    {
        if (canvas.IsCanvas) return;
        canvas.IsCanvas = true;
        _canvases.Add(canvas);
    }

    internal void Remove(RectTransform canvas)
    {
        if (!canvas.IsCanvas) return;
        canvas.IsCanvas = false;
        _canvases.Remove(canvas);
    }

    internal void Arrange()
    {
        if (!_isChanged) return;
        _isChanged = false;
        _arranged.Clear();
        _arranged.AddRange(_canvases);
        foreach (var canvas in _arranged)
            if (canvas.IsRoot) Arrange(canvas);
        // Putting things in place is no change that asks for it again.
        _isChanged = false;
    }

    internal void Draw(OverlayList overlay)
    {
        Sort();
        foreach (var canvas in _canvases)
        {
            var (clip, alpha) = Surroundings(canvas);
            Draw(canvas, overlay, clip, alpha);
        }
    }

    // An active child of a list that code may change while it runs is skipped, never visited twice.
    private static void Measure(RectTransform place, int axis)
    {
        for (int i = 0; i < place.ChildCount; i++)
            if (place.Child(i) is RectTransform { IsActiveAndEnabled: true } child) Measure(child, axis);
        place.Measure(axis);
    }

    private static void ArrangeChildren(RectTransform place, int axis)
    {
        bool isArranged = false;
        foreach (var widget in place.Widgets) isArranged |= widget.Arrange(axis);
        for (int i = 0; i < place.ChildCount; i++)
        {
            if (place.Child(i) is not RectTransform { IsActiveAndEnabled: true } child) continue;
            if (!isArranged || child.IsFree) child.Fit(axis);
            ArrangeChildren(child, axis);
        }
    }

    private static void Draw(RectTransform place, OverlayList overlay, Rect clip, float alpha)
    {
        if (place.Group is { } group) alpha *= group.Alpha;
        if (alpha <= 0) return;
        var frame = ScreenFrame.Of(place.LocalToWorld);
        var pen = new Pen(overlay, frame, clip, alpha);
        foreach (var widget in place.Widgets) widget.Draw(pen);
        if (place.Mask is not null) clip = clip.Cut(frame.Around(place.Rect));
        for (int i = 0; i < place.ChildCount; i++)
            if (place.Child(i) is RectTransform { IsActiveAndEnabled: true, IsCanvas: false } child) Draw(child, overlay, clip, alpha);
    }

    // What a nested canvas takes over from those above it.
    private static (Rect Clip, float Alpha) Surroundings(RectTransform canvas)
    {
        var clip = Everything;
        float alpha = 1;
        for (var above = canvas.Parent as RectTransform; above is not null; above = above.Parent as RectTransform)
        {
            if (above.Group is { } group) alpha *= group.Alpha;
            if (above.Mask is not null) clip = clip.Cut(ScreenFrame.Of(above.LocalToWorld).Around(above.Rect));
        }

        return (clip, alpha);
    }

    private static bool IsOpen(RectTransform canvas)
    {
        for (var above = canvas.Parent as RectTransform; above is not null; above = above.Parent as RectTransform)
            if (above.Group is { BlocksPointer: false }) return false;
        return true;
    }

    private static void FindAt(RectTransform place, Vector2 screen, List<Widget> found)
    {
        if (place.Group is { BlocksPointer: false }) return;
        if (place.Mask is null || place.Covers(screen))
        {
            for (int i = place.ChildCount - 1; i >= 0; i--)
                if (place.Child(i) is RectTransform { IsActiveAndEnabled: true, IsCanvas: false } child) FindAt(child, screen, found);
        }

        if (place.Widgets.Count == 0 || !place.Covers(screen)) return;
        for (int i = place.Widgets.Count - 1; i >= 0; i--)
            if (place.Widgets[i].IsTouchable) found.Add(place.Widgets[i]);
    }

    // Canvases are few and rarely change, so sorting in place costs nothing and keeps equal ones as they came.
    private void Sort()
    {
        for (int i = 1; i < _canvases.Count; i++)
            for (int j = i; j > 0 && OrderOf(_canvases[j]) < OrderOf(_canvases[j - 1]); j--)
                (_canvases[j], _canvases[j - 1]) = (_canvases[j - 1], _canvases[j]);
    }

    private static int OrderOf(RectTransform canvas) => canvas.Order ?? 0;
}
