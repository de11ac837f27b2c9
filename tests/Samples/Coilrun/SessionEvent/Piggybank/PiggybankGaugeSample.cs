/*
 * Shows the gauge of a collecting bank, which holds the default 123,456 coins of SampleBanks.
 */
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Piggybank.UI;

namespace Samples.Coilrun.SessionEvent.Piggybank;

internal sealed class PiggybankGaugeSample() : Sample<PiggybankGauge>("SessionEvent/Piggybank/PiggybankGauge")
{
    protected override void Fill(PiggybankGauge view) => view.Show(SampleBanks.Of(PiggybankModel.EStateType.Collecting));
}
