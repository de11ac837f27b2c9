/*
 * Opens the fade view and starts a fade-in without a callback.
 */
using Coilrun.Util;

namespace Samples.Coilrun.Util;

internal sealed class FadeViewSample() : Sample<FadeView>("Util/FadeView")
{
    protected override void Fill(FadeView view) => view.FadeIn(2, null);
}
