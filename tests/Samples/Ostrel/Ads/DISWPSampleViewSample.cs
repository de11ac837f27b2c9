/*
 * Opens the view with 300 and a callback that does nothing.
 */
using Ostrel.Ads.Intervals;

namespace Samples.Ostrel.Ads;

internal sealed class DISWPSampleViewSample() : Sample<DISWPSampleView>("Ads/DISWPSampleView")
{
    protected override void Fill(DISWPSampleView view) => view.Show(300, static () => { });
}
