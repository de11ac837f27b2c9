/*
 * Shows the small shop with only the two categories of no-ads packages.
 */
using Coilrun.Shop;
using Coilrun.Shop.UI;

namespace Samples.Coilrun.Shop;

internal sealed class MiniShopViewSample() : Sample<MiniShopView>("Shop/MiniShopView")
{
    protected override void Fill(MiniShopView view)
    {
        // Loaded once, so both categories come from one set of packages.
        var packages = SampleShop.Load();
        view.Init(
            static () => { }, packages.GetIapPackages(EShopCategory.NoAds), packages.GetIapPackages(EShopCategory.EventNoAds), SampleShop.Iap);
        view.Show();
    }
}
