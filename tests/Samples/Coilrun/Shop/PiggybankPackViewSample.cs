/*
 * Shows the piggy bank pack while its bank is still collecting.
 */
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Piggybank.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.Shop;

internal sealed class PiggybankPackViewSample() : Sample<PiggybankPackView>("Shop/Package/PiggybankPackView")
{
    /// <summary>
    /// The copy made by with leaves the shared Iap in purchase time.
    /// </summary>
    protected override void Fill(PiggybankPackView view) => view.Init(
        SampleShop.Find(EProductName.piggybank), SampleShop.Iap with { Piggybank = SampleShop.Bank(PiggybankModel.EStateType.Collecting) });
}
