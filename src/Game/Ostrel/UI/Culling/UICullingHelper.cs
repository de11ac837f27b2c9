using System.Numerics;
using Engine;
using Engine.UI;

namespace Ostrel.UI.Culling;

/// <summary>Whether an element can be seen in the part of the screen that shows it.</summary>
public static class UICullingHelper
{
    public static void CheckVisibility(RectTransform? rectTransform, RectTransform? viewport, Action<bool> onChangeVisible) =>
        onChangeVisible(CalculateVisibility(rectTransform, viewport));

    /// <summary>Touching edges don't count, and neither does what has no area.</summary>
    public static bool CalculateVisibility(RectTransform? rectTransform, RectTransform? viewPort)
    {
        if (rectTransform.IsGone() || viewPort.IsGone()) return false;
        var (element, view) = (GetWorldRect(rectTransform), GetWorldRect(viewPort));
        return element is { Width: > 0, Height: > 0 } && view is { Width: > 0, Height: > 0 } && element.Overlaps(view);
    }

    public static Rect GetWorldRect(RectTransform rectTransform)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectTransform.GetWorldCorners(corners);
        var (lowerLeft, upperRight) = (corners[0], corners[2]);
        return new Rect(lowerLeft.X, lowerLeft.Y, upperRight.X - lowerLeft.X, upperRight.Y - lowerLeft.Y);
    }
}
