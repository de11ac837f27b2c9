/*
 * Shows the whole bank view in break time, with three piggies and no callback.
 */
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Piggybank.UI;

namespace Samples.Coilrun.SessionEvent.Piggybank;

internal sealed class PiggybankViewSample() : Sample<PiggybankView>("SessionEvent/Piggybank/PiggybankView")
{
    /// <summary>
    /// Gives the view's motion time to end.
    /// </summary>
    public override double TimeToSettle => 2;

    protected override void Fill(PiggybankView view) =>
        view.Show(SampleBanks.Of(PiggybankModel.EStateType.BreakTime), null);
}
