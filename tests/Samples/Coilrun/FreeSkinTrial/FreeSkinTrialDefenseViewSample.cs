/*
 * Fills the defence view of the free skin trial with the first rare skin, which is read from the
 * skin manager after its Init.
 */
using Coilrun.FreeSkinTrial;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Samples.Coilrun.FreeSkinTrial;

internal sealed class FreeSkinTrialDefenseViewSample() : Sample<FreeSkinTrialDefenseView>("FreeSkinTrial/FreeSkinTrialDefenseView")
{
    public override double TimeToSettle => 2;

    protected override void Fill(FreeSkinTrialDefenseView view)
    {
        SkinManager.Instance.Init();
        view.Init(SkinManager.Instance.GetSkinItems(ESkinGrade.Rare)[0], static () => { }, static () => { }, 1, 3);
    }
}
