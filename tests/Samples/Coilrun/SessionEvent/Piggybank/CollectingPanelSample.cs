/*
 * Shows the panel of a bank that is still collecting, with the default three piggies.
 */
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Piggybank.UI;

namespace Samples.Coilrun.SessionEvent.Piggybank;

internal sealed class CollectingPanelSample() : Sample<CollectingPanel>("SessionEvent/Piggybank/CollectingPanel")
{
    /// <summary>
    /// Gives the panel's motion time to end.
    /// </summary>
    public override double TimeToSettle => 2;

    protected override void Fill(CollectingPanel view) =>
        view.Show(SampleBanks.Of(PiggybankModel.EStateType.Collecting), static () => { });
}
