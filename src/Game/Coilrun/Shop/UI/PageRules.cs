namespace Coilrun.Shop.UI;

/// <summary>How a drag turns the pages of packs that lie side by side.</summary>
public static class PageRules
{
    private const float SWIPE_THRESHOLD = 1000; // pixels a second
    private const float LeastShare = 0.3f; // of a page, for a slow drag

    /// <param name="page">Where the drag began.</param>
    /// <param name="count">The number of pages.</param>
    /// <param name="moved">Pixels to the right.</param>
    /// <param name="seconds">That it took.</param>
    /// <param name="width">The width of a page, in pixels.</param>
    /// <returns>Where it ends: never more than one page away.</returns>
    public static int Turn(int page, int count, float moved, double seconds, float width)
    {
        bool isSwipe = MathF.Abs(moved) > LeastShare * width || Math.Abs(moved) > SWIPE_THRESHOLD * seconds;
        return isSwipe ? Math.Clamp(page - MathF.Sign(moved), 0, Math.Max(0, count - 1)) : page;
    }
}
