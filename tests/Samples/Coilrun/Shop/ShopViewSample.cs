/*
 * Shows the shop as a popup with Unknown as scroll target, so no section is named.
 */
using Coilrun.Shop;
using Coilrun.Shop.UI;

namespace Samples.Coilrun.Shop;

internal sealed class ShopViewSample() : Sample<ShopView>("Shop/ShopView")
{
    protected override void Fill(ShopView view)
    {
        view.Init(SampleShop.Open());
        view.Show(EShopScrollType.Unknown, isPopup: true, static () => { });
    }
}
