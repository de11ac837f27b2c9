/*
 * Opens the loader without any data and allows three seconds to settle.
 */
using Ostrel.Core;

namespace Samples.Ostrel.Core;

internal sealed class LoaderSample() : Sample<Loader>("Loading/Loader")
{
    public override double TimeToSettle => 3;

    protected override void Fill(Loader view)
    {
        // It opens by itself.
    }
}
