/*
 * Opens the VIP offer for the monthly pack, which SampleShop looks up, with callbacks that do
 * nothing, so a click leads nowhere.
 */
using Coilrun.Shop.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.Shop;

internal sealed class VIPPackOfferViewSample() : Sample<VIPPackOfferView>("Shop/VIPPackOfferView")
{
    /// <summary>
    /// Twice the base class's one second.
    /// </summary>
    public override double TimeToSettle => 2;

    protected override void Fill(VIPPackOfferView view) => view.Show(SampleShop.Find(EProductName.MonthlyVipPack), new VipOfferContext
    {
        OnClickPurchase = static () => { },
        OnClose = static () => { },
        OpenTerms = static () => { },
        OpenPrivacy = static () => { },
        OpenSkinInfo = static () => { },
    });
}
