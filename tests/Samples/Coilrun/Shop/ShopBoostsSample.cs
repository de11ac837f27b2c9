/*
 * Shows the shop as a popup, scrolled to the speed boost.
 */
using Coilrun.Shop;
using Coilrun.Shop.UI;

namespace Samples.Coilrun.Shop;

internal sealed class ShopBoostsSample() : Sample<ShopView>("Shop/ShopView")
{
    protected override void Fill(ShopView view)
    {
        // Init supplies the packages before Show.
        view.Init(SampleShop.Open());
        view.Show(EShopScrollType.BoostItem_Speed, isPopup: true, static () => { });
    }
}
