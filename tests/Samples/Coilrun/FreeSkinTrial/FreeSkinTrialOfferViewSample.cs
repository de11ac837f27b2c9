/*
 * Fills the offer view of the free skin trial with the first legend skin, in an offer that names
 * gems and the numbers 0 and 280.
 */
using Coilrun.FreeSkinTrial;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Samples.Coilrun.FreeSkinTrial;

internal sealed class FreeSkinTrialOfferViewSample() : Sample<FreeSkinTrialOfferView>("FreeSkinTrial/FreeSkinTrialOfferView")
{
    public override double TimeToSettle => 3;

    protected override void Fill(FreeSkinTrialOfferView view)
    {
        SkinManager.Instance.Init();
        var skin = SkinManager.Instance.GetSkinItems(ESkinGrade.Legend)[0];
        view.Init(new TrialOffer(skin, ECurrencyType.Gem, 0, 280), static () => { }, static () => { });
    }
}
