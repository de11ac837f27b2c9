/*
 * Opens the reward view with the first Epic skin and the equip choice switched on.
 */
using Coilrun.Skin;
using Coilrun.SkinShop;
using Ostrel.Statics;

namespace Samples.Coilrun.SkinShop;

internal sealed class SkinRewardViewSample() : Sample<SkinRewardView>("SkinShop/SkinRewardView")
{
    public override double TimeToSettle => 2;

    protected override void Fill(SkinRewardView view)
    {
        // Comes before GetSkinItems, whose list is indexed without a check.
        SkinManager.Instance.Init();
        view.Init(isShowEquip: true, SkinManager.Instance.GetSkinItems(ESkinGrade.Epic)[0], static () => { }, static () => { });
    }
}
