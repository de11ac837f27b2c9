using Engine;
using Ostrel.Util;

namespace Coilrun.Shop.UI;

/// <summary>A dot for each page, the one in view filled.</summary>
public sealed class PageIndicator : Component
{
    private const string PATH_PAGE_DOT = "Shop/PageDot";

    private readonly List<PageDot> _pageDots = [];

    public void SetPageCount(int count)
    {
        foreach (var dot in _pageDots) ObjectUtil.SafeDestroy(dot);
        _pageDots.Clear();
        // A single page needs none to tell where one is.
        for (int i = 0; i < count && count > 1; i++)
            if (ObjectUtil.OpenView<PageDot>(PATH_PAGE_DOT, Transform) is { } dot) _pageDots.Add(dot);
    }

    public void SetActivePage(int index)
    {
        foreach (var (i, dot) in _pageDots.Index()) dot.SetActive(i == index);
    }
}
