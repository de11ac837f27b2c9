/*
 * Shows the purchase panel for several piggies: the default three, whose parts are 20, 30 and 50.
 */
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Piggybank.UI;

namespace Samples.Coilrun.SessionEvent.Piggybank;

internal sealed class MultiplePurchasePanelSample() : Sample<MultiplePurchasePanel>("SessionEvent/Piggybank/MultiplePurchasePanel")
{
    /// <summary>
    /// Gives the panel's motion time to end.
    /// </summary>
    public override double TimeToSettle => 2;

    protected override void Fill(MultiplePurchasePanel view) =>
        view.Show(SampleBanks.Of(PiggybankModel.EStateType.PurchaseTime), static () => { });
}
