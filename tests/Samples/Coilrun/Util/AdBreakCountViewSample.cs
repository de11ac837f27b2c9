/*
 * Opens the ad break count with null as its only argument.
 */
using Coilrun.Util;

namespace Samples.Coilrun.Util;

internal sealed class AdBreakCountViewSample() : Sample<AdBreakCountView>("Util/AdBreakCountView")
{
    protected override void Fill(AdBreakCountView view) => view.Init(null);
}
