/*
 * Shows a single silver piggy marked as next; it takes a grade, so no bank is needed.
 */
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Piggybank.UI;

namespace Samples.Coilrun.SessionEvent.Piggybank;

internal sealed class PiggySample() : Sample<Piggy>("SessionEvent/Piggybank/Piggy")
{
    public override double TimeToSettle => 2;

    protected override void Fill(Piggy view) =>
        view.Show(PiggybankModel.ERewardGrade.Silver, isNext: true);
}
