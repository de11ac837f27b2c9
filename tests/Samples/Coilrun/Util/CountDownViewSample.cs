/*
 * Opens the countdown with null as its only argument.
 */
using Coilrun.Util;

namespace Samples.Coilrun.Util;

internal sealed class CountDownViewSample() : Sample<CountDownView>("Util/CountDownView")
{
    protected override void Fill(CountDownView view) => view.Init(null);
}
