/*
 * Opens a special talent as completed. TalentSamples prices it in gems and, as BoostBuff is no
 * amount ability, gives it a value of 10 percent.
 */
using Coilrun.Talent;
using Ostrel.Statics;

namespace Samples.Coilrun.Talent;

internal sealed class SpecialTalentItemViewSample() : Sample<SpecialTalentItemView>("Talent/SpecialTalentItemView")
{
    protected override void Fill(SpecialTalentItemView view)
    {
        view.Init(TalentSamples.Create(ETalentType.Special, 1, EAbilityType.BoostBuff), StageGroupView.ITEM_HEIGHT, static _ => { });
        view.Refresh(new TalentItemState(IsCompleted: true, HasGreenDot: false, IsMyTurn: true, IsLocked: false));
    }
}
