using System.Numerics;
using Engine.Drawing;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>All canvases of a host: orders what they hold, draws it, and finds what lies under a point.</summary>
public sealed class Canvases(Host host)
{
    /// <summary>Pixels of the game's screen for a unit of the canvas.</summary>
    public const float PixelsPerUnit = 1.5f;

    /// <summary>Of every whole canvas, in its units.</summary>
    public static readonly Vector2 Size = new(Screen.Width / PixelsPerUnit, Screen.Height / PixelsPerUnit);

    private static readonly Rect Everything = new(0, 0, Screen.Width, Screen.Height);

    private readonly List<RectTransform> _canvases = [];
    private readonly List<RectTransform> _arranged = [];
    private readonly List<Widget> _touched = [];

    /// <summary>
    /// The part of the screen that nothing of the device covers, such as a notch. In pixels of the game's screen.
    /// </summary>
    public Rect SafeArea { get; set; } = Everything;

    /// <summary>What lies under a point of the screen, topmost first.</summary>
    public List<Widget> FindAt(Vector2 screen)
    {
        var found = new List<Widget>();
        FindAt(screen, found);
        return found;
    }

    /// <summary>Adds what lies under a point of the screen to a list, topmost first.</summary>
    public void FindAt(Vector2 screen, List<Widget> found)
    {
        Sort();
        for (int i = _canvases.Count - 1; i >= 0; i--)
            if (IsOpen(_canvases[i])) FindAt(_canvases[i], screen, found);
    }

    /// <summary>Every component of a type on what is active, canvas after canvas.</summary>
    public List<T> FindActive<T>()
        where T : class
    {
        var found = new List<T>();
        foreach (var canvas in _canvases) FindActive(canvas, found);
        return found;
    }

    /// <summary>Draws an element as it would show by itself now. A canvas that fails draws nothing.</summary>
    internal static void Draw(RectTransform element, OverlayList overlay)
    {
        if (!element.Canvas.IsLeftOut) Draw(element, overlay, Everything, 1);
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

    /// <summary>
    /// Puts the canvas of an element in order, if something changed there, for whoever needs to know its places now.
    /// </summary>
    internal static void Settle(RectTransform element)
    {
        var canvas = element.Canvas;
        if (!canvas.IsChanged) return;
        canvas.IsChanged = false;
        try
        {
            Arrange(canvas);
            canvas.IsInDisorder = false;
        }
        catch
        {
            // The next frame tries again.
            canvas.IsChanged = canvas.IsInDisorder = true;
            throw;
        }
    }

    /// <summary>
    /// Puts every canvas in order in which something changed since the last time. One that fails is left out with all its presses
    /// until it works again: the game goes on.
    /// </summary>
    internal void Arrange()
    {
        _arranged.Clear();
        foreach (var canvas in _canvases)
            if (canvas.IsChanged) _arranged.Add(canvas);
        foreach (var canvas in _arranged)
        {
            try
            {
                Settle(canvas);
            }
            catch (Exception e) when (host.SurvivesEachFrame(e, canvas))
            {
            }
        }
    }

    /// <summary>Everything may have another size, as when the language changes.</summary>
    internal void MarkChanged()
    {
        foreach (var canvas in _canvases) canvas.MarkChanged();
    }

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

    /// <summary>The topmost under a point of the screen.</summary>
    internal Widget? FindTopmost(Vector2 screen)
    {
        FindAt(screen, _touched);
        var topmost = _touched.Count > 0 ? _touched[0] : null;
        // A widget that stayed here would keep its whole screen in memory.
        _touched.Clear();
        return topmost;
    }

    internal void Draw(OverlayList overlay)
    {
        Sort();
        foreach (var canvas in _canvases)
        {
            int drawn = overlay.Stamps.Count;
            try
            {
                Draw(canvas, overlay, Everything, AlphaAbove(canvas));
                canvas.IsUndrawable = false;
            }
            catch (Exception e) when (host.SurvivesEachFrame(e, canvas))
            {
                canvas.IsUndrawable = true;
                overlay.Cut(drawn);
            }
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
        foreach (var widget in place.Widgets)
            if (widget.IsActiveAndEnabled) isArranged |= widget.Arrange(axis);
        for (int i = 0; i < place.ChildCount; i++)
        {
            if (place.Child(i) is not RectTransform { IsActiveAndEnabled: true } child) continue;
            if (!isArranged || child.IsFree) child.Fit(axis);
            ArrangeChildren(child, axis);
        }
    }

    private static void FindActive<T>(RectTransform place, List<T> found)
        where T : class
    {
        place.SceneObject.GetAll(found);
        for (int i = 0; i < place.ChildCount; i++)
            if (place.Child(i) is RectTransform { IsActiveAndEnabled: true, IsCanvas: false } child) FindActive(child, found);
    }

    private static void Draw(RectTransform place, OverlayList overlay, Rect clip, float alpha)
    {
        if (place.Group is { } group) alpha *= group.Alpha;
        if (alpha <= 0) return;
        var frame = ScreenAxes.Of(place.LocalToWorld);
        var pen = new Pen(overlay, frame, clip, alpha);
        foreach (var widget in place.Widgets) widget.Draw(pen);
        if (place.Mask is not null) clip = clip.Cut(frame.Around(place.Rect));
        for (int i = 0; i < place.ChildCount; i++)
            if (place.Child(i) is RectTransform { IsActiveAndEnabled: true, IsCanvas: false } child)
                Draw(child, overlay, clip, alpha);
    }

    // A nested canvas fades with those above it, but their masks would cut off what is raised to be seen.
    private static float AlphaAbove(RectTransform canvas)
    {
        float alpha = canvas.IsInDisorder ? 0 : 1;
        for (var above = canvas.Parent as RectTransform; above is not null; above = above.Parent as RectTransform)
        {
            if (above.IsLeftOut) return 0;
            if (above.Group is { } group) alpha *= group.Alpha;
        }

        return alpha;
    }

    private static bool IsOpen(RectTransform canvas)
    {
        if (canvas.IsLeftOut) return false;
        for (var above = canvas.Parent as RectTransform; above is not null; above = above.Parent as RectTransform)
            if (above.IsLeftOut || above.Group is { BlocksPointer: false }) return false;
        return true;
    }

    private static void FindAt(RectTransform place, Vector2 screen, List<Widget> found)
    {
        if (place.Group is { BlocksPointer: false }) return;
        if (place.Mask is null || place.Covers(screen))
        {
            for (int i = place.ChildCount - 1; i >= 0; i--)
                if (place.Child(i) is RectTransform { IsActiveAndEnabled: true, IsCanvas: false } child)
                    FindAt(child, screen, found);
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
