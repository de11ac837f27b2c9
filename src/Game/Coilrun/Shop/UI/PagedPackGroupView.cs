using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>A section whose packs are large and lie side by side.</summary>
public abstract class PagedPackGroupView : PackGroupView
{
    private PageSnapper? _pageSnapper;
    private int _currentPageIndex;

    /// <summary>Set by the template like the setting below.</summary>
    public ScrollView Pages { get; init; } = null!;

    public PageIndicator PageIndicator { get; init; } = null!;

    protected override void OnFilled(PackViewContext context)
    {
        PackFit.Fit(Section.SceneObject.Get<Row>()!, Canvases.Size.X);
        Pages.Place.Height *= PackFit.ScaleOn(Canvases.Size.X);
        _pageSnapper = new PageSnapper(Pages, Views, ShowPage);
        PageIndicator.SetPageCount(Views.Count);
        ShowPage(0);
        Pages.SceneObject.SetActive(Views.Count > 0);
    }

    protected override void Focus(int index) => _pageSnapper?.OpenPage(index);

    /// <summary>Takes a pack out that has hidden itself.</summary>
    protected void RemovePage(IShopPackView view)
    {
        int index = Views.IndexOf(view);
        if (index < 0) return;
        Views.RemoveAt(index);
        PageIndicator.SetPageCount(Views.Count);
        Pages.SceneObject.SetActive(Views.Count > 0);
        _pageSnapper?.SetPage(index < _currentPageIndex ? _currentPageIndex - 1 : _currentPageIndex);
    }

    private void ShowPage(int index)
    {
        _currentPageIndex = index;
        PageIndicator.SetActivePage(index);
    }
}
