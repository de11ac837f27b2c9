/*
 * Shows the small pass offer with a fixed price text and a callback that does nothing.
 */
using Coilrun.SeasonEvent.Christmas;

namespace Samples.Coilrun.SeasonEvent.Christmas;

internal sealed class ChristmasMiniPassViewSample() : Sample<ChristmasMiniPassView>("SeasonEvent/Christmas/ChristmasMiniPassView")
{
    protected override void Fill(ChristmasMiniPassView view) => view.Init(2, "$4.99", static () => { });
}
