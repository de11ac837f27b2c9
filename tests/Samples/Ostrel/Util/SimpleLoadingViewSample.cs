/*
 * Opens the loading view in its form for parts of the screen.
 */
using Ostrel.Util;

namespace Samples.Ostrel.Util;

internal sealed class SimpleLoadingViewSample() : Sample<SimpleLoadingView>("Ostrel/SimpleLoadingView")
{
    protected override void Fill(SimpleLoadingView view) => view.ShowPartsOfScreen();
}
