/*
 * Opens a normal talent as completed. It takes its height from StageGroupView.ITEM_HEIGHT, and
 * Init gives it the talent before Refresh sets the state.
 */
using Coilrun.Talent;
using Ostrel.Statics;

namespace Samples.Coilrun.Talent;

internal sealed class NormalTalentItemViewSample() : Sample<NormalTalentItemView>("Talent/NormalTalentItemView")
{
    protected override void Fill(NormalTalentItemView view)
    {
        view.Init(TalentSamples.Create(ETalentType.Normal, 1, EAbilityType.StartLevel), StageGroupView.ITEM_HEIGHT, static _ => { });
        view.Refresh(new TalentItemState(IsCompleted: true, HasGreenDot: false, IsMyTurn: true, IsLocked: false));
    }
}
