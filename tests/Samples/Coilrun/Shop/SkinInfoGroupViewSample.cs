/*
 * Shows the skin information of the monthly VIP pack, which Find loads from the shop tables.
 */
using Coilrun.Shop.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.Shop;

internal sealed class SkinInfoGroupViewSample() : Sample<SkinInfoGroupView>("Shop/GroupView/SkinInfoGroupView")
{
    protected override void Fill(SkinInfoGroupView view) => view.ShowPackageInfo(SampleShop.Find(EProductName.MonthlyVipPack));
}
