/*
 * Shows the no-ads button with a click that does nothing.
 */
using Coilrun.Shop.UI;

namespace Samples.Coilrun.Shop;

internal sealed class NoAdsButtonSample() : Sample<NoAdsButton>("Shop/NoAdsButton")
{
    protected override void Fill(NoAdsButton view) => view.Init(static () => { });
}
