using Engine.Motion;
using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>Lets packs that lie side by side come to rest one at a time.</summary>
public sealed class PageSnapper
{
    private const float SnapTime = 0.3f; // seconds

    // Begins and ends gently.
    private static readonly Curve SnapCurve = Curve.Parse("0 0, 1 1");

    private readonly ScrollView _scroll;
    private readonly IReadOnlyList<IShopPackView> _packages;
    private readonly Action<int> _onPageChanged;
    private Tween? _snap;
    private double _dragStartTime;
    private int _currentIndex;

    /// <param name="scroll">Holds the packs, with so much room at both ends that each can stand in the middle.</param>
    /// <param name="packages">The pages. Their number may change.</param>
    /// <param name="onPageChanged">Told where it comes to rest.</param>
    public PageSnapper(ScrollView scroll, IReadOnlyList<IShopPackView> packages, Action<int> onPageChanged)
    {
        (_scroll, _packages, _onPageChanged) = (scroll, packages, onPageChanged);
        scroll.DragBegan += OnBeginDrag;
        scroll.DragEnded += OnEndDrag;
    }

    private int Last => Math.Max(0, _packages.Count - 1);

    /// <summary>Shows a page without leafing through those before it.</summary>
    public void OpenPage(int index)
    {
        SetPage(index);
        _snap?.Finish();
    }

    public void SetPage(int index)
    {
        _currentIndex = Math.Clamp(index, 0, Last);
        _scroll.Halt();
        _snap?.Stop();
        _snap = _scroll.ScrollTo((float)_currentIndex / Math.Max(1, Last), SnapTime).Ease(SnapCurve);
        _onPageChanged(_currentIndex);
    }

    private void OnBeginDrag()
    {
        _snap?.Stop();
        _dragStartTime = _scroll.Host.Clock.UnscaledTime;
        _currentIndex = (int)MathF.Round(Math.Clamp(_scroll.Position, 0, 1) * Last);
    }

    private void OnEndDrag()
    {
        double seconds = _scroll.Host.Clock.UnscaledTime - _dragStartTime;
        float width = (_scroll.Content!.Size.X - _scroll.Place.Size.X) / Math.Max(1, Last) * Canvases.PixelsPerUnit;
        SetPage(PageRules.Turn(_currentIndex, _packages.Count, _scroll.Host.Pointer.Moved.X, seconds, width));
    }
}
