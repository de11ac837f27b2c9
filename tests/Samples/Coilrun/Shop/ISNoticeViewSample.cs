/*
 * Shows the notice with two callbacks that do nothing.
 */
using Coilrun.Shop.UI;

namespace Samples.Coilrun.Shop;

internal sealed class ISNoticeViewSample() : Sample<ISNoticeView>("Shop/ISNoticeView")
{
    protected override void Fill(ISNoticeView view) => view.Init(static () => { }, static () => { });
}
