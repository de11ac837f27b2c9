/*
 * Shows the bank's button during purchase time, with the view's own transform as the last
 * argument.
 */
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Piggybank.UI;

namespace Samples.Coilrun.SessionEvent.Piggybank;

internal sealed class PiggybankButtonSample() : Sample<PiggybankButton>("SessionEvent/Piggybank/PiggybankButton")
{
    /// <summary>
    /// The bank reports 23:59:58 left.
    /// </summary>
    protected override void Fill(PiggybankButton view) =>
        view.Show(SampleBanks.Of(PiggybankModel.EStateType.PurchaseTime), static () => { }, view.Transform);
}
