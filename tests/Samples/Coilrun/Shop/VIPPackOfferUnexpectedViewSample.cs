/*
 * Shows the unexpected offer of the monthly VIP pack, with three callbacks that do nothing.
 */
using Coilrun.Shop.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.Shop;

internal sealed class VIPPackOfferUnexpectedViewSample() : Sample<VIPPackOfferUnexpectedView>("Shop/VIPPackOfferUnexpectedView")
{
    /// <summary>
    /// Gives the offer's motion time to end.
    /// </summary>
    public override double TimeToSettle => 2;

    protected override void Fill(VIPPackOfferUnexpectedView view) =>
        view.Show(SampleShop.Find(EProductName.MonthlyVipPack), static () => { }, static () => { }, static () => { });
}
