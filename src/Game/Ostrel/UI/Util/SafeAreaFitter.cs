using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Ostrel.UI.Util;

/// <summary>
/// Keeps an element off what covers the screen at some of its sides, such as a notch; or, as an outer one, puts it right there.
/// </summary>
public sealed class SafeAreaFitter : Component
{
    private Rect? _safeArea;

    public bool IsOuter { get; set; }

    public AreaType Type { get; set; } = AreaType.Vertical;

    protected override void LateUpdate()
    {
        if (_safeArea == Host.Canvases.SafeArea || Transform is not RectTransform place) return;
        var area = Host.Canvases.SafeArea;
        _safeArea = area;
        var (left, right) = Fit(AreaType.Left, AreaType.Right, area.X / Screen.Width, area.Right / Screen.Width);
        var (bottom, top) = Fit(AreaType.Bottom, AreaType.Top, area.Y / Screen.Height, area.Top / Screen.Height);
        (place.AnchorMin, place.AnchorMax) = (new Vector2(left, bottom), new Vector2(right, top));
    }

    private (float Min, float Max) Fit(AreaType startSide, AreaType endSide, float start, float end)
    {
        var (atStart, atEnd) = (Type.HasFlag(startSide), Type.HasFlag(endSide));
        if (IsOuter && atStart != atEnd) return atStart ? (0, start) : (end, 1);
        return (atStart ? start : 0, atEnd ? end : 1);
    }
}
