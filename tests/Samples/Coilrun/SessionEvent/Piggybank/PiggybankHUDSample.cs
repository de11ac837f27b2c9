/*
 * Shows the piggy bank HUD without a bank, as Show gets null.
 */
using Coilrun.SessionEvent.Piggybank.UI;

namespace Samples.Coilrun.SessionEvent.Piggybank;

internal sealed class PiggybankHUDSample() : Sample<PiggybankHUD>("SessionEvent/Piggybank/PiggybankHUD")
{
    protected override void Fill(PiggybankHUD view) => view.Show(null);
}
