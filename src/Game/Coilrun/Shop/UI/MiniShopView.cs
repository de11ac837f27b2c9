using Ostrel.UIv2;

namespace Coilrun.Shop.UI;

/// <summary>The small shop of a match's break, with all that ends the ads. It has no template yet, so nobody sees it.</summary>
public sealed class MiniShopView : UIBase
{
    /// <summary>Once, when it is made.</summary>
    /// <param name="onClickContinue">Called by each <see cref="Hide"/>.</param>
    /// <param name="noAdsPackages">Those that are always on sale.</param>
    /// <param name="eventPackages">Those that are for a while.</param>
    /// <param name="context">What their views may ask and call.</param>
    public void Init(
        Action onClickContinue, List<BaseIapPackage> noAdsPackages, List<BaseIapPackage> eventPackages, PackViewContext context)
    {
    }

    public void Show()
    {
    }

    public void Hide()
    {
    }
}
