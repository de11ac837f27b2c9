/*
 * Shows the offer for 1500 gems, with null as its last argument.
 */
using Coilrun.Shop.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.Shop;

internal sealed class CurrencyOfferViewSample() : Sample<CurrencyOfferView>("Shop/CurrencyOfferView")
{
    protected override void Fill(CurrencyOfferView view) => view.Init(ECurrencyType.Gem, 1500, static () => { }, null);
}
