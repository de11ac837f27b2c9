/*
 * Shows the smash offer for a bank in break time, with the default purchase type, RV.
 */
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Piggybank.UI;

namespace Samples.Coilrun.SessionEvent.Piggybank;

internal sealed class SmashOfferSample() : Sample<SmashOffer>("SessionEvent/Piggybank/SmashOffer")
{
    public override double TimeToSettle => 2;

    protected override void Fill(SmashOffer view) =>
        view.Refresh(SampleBanks.Of(PiggybankModel.EStateType.BreakTime));
}
