/*
 * Opens the popup for a StartLevel talent that is not yet completed, but whose turn it is and
 * which is not locked.
 */
using Coilrun.Talent;
using Ostrel.Statics;

namespace Samples.Coilrun.Talent;

internal sealed class MiniPopupViewSample() : Sample<MiniPopupView>("Talent/MiniPopupView")
{
    protected override void Fill(MiniPopupView view) => view.Show(
        TalentSamples.Create(ETalentType.Normal, 0, EAbilityType.StartLevel),
        new TalentItemState(IsCompleted: false, HasGreenDot: true, IsMyTurn: true, IsLocked: false), static () => { });
}
