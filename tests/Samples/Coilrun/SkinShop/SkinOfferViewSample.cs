/*
 * Opens the skin offer with the first Rare skin. SkinManager is initialised before it is asked for
 * skins, and the grade must not be empty.
 */
using Coilrun.Skin;
using Coilrun.SkinShop;
using Ostrel.Statics;

namespace Samples.Coilrun.SkinShop;

internal sealed class SkinOfferViewSample() : Sample<SkinOfferView>("SkinShop/SkinOfferView")
{
    public override double TimeToSettle => 4;

    protected override void Fill(SkinOfferView view)
    {
        SkinManager.Instance.Init();
        view.Init(SkinManager.Instance.GetSkinItems(ESkinGrade.Rare)[0], static () => { }, static () => { });
    }
}
