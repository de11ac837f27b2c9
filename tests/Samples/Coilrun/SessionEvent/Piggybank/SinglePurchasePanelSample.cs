/*
 * Shows the purchase panel for a bank with one piggy.
 */
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Piggybank.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.SessionEvent.Piggybank;

internal sealed class SinglePurchasePanelSample() : Sample<SinglePurchasePanel>("SessionEvent/Piggybank/SinglePurchasePanel")
{
    public override double TimeToSettle => 2;

    /// <summary>
    /// One piggy selects the single part of 100, and IAP replaces the default RV as purchase type.
    /// </summary>
    protected override void Fill(SinglePurchasePanel view) =>
        view.Show(
        SampleBanks.Of(PiggybankModel.EStateType.PurchaseTime, 1, EPiggybankPurchaseType.IAP), static () => { });
}
