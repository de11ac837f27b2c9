using Ostrel.Statics;
using Ostrel.UIv2;

namespace Coilrun.Shop.UI;

/// <summary>The big shop: one long page of packs. It has no template yet, so nobody sees it.</summary>
public sealed class ShopView : UIBase
{
    /// <summary>True between <see cref="Show"/> and <see cref="Hide"/>.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Once, when it is made.</summary>
    public void Init(ShopViewContext context)
    {
    }

    /// <param name="scrollType">Where the page begins.</param>
    /// <param name="isPopup">Over another screen, and not as a tab of the lobby.</param>
    /// <param name="onHide">Called by the next <see cref="Hide"/>.</param>
    public void Show(EShopScrollType scrollType, bool isPopup, Action onHide) => IsActive = true;

    public void Hide() => IsActive = false;

    public void Scroll(EShopScrollType scrollType)
    {
    }

    public void PageByPackage(EProductName product)
    {
    }

    public void PageBySkin(int skinID)
    {
    }

    public void PageByFeedSkin(int feedSkinID)
    {
    }
}
