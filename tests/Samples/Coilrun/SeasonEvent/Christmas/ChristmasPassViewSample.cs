/*
 * Shows the pass offer with a fixed price text.
 */
using Coilrun.SeasonEvent.Christmas;

namespace Samples.Coilrun.SeasonEvent.Christmas;

internal sealed class ChristmasPassViewSample() : Sample<ChristmasPassView>("SeasonEvent/Christmas/ChristmasPassView")
{
    protected override void Fill(ChristmasPassView view)
    {
        view.Init(new ChristmasPassContext("$4.99", 100, 2, 1.5f, static () => { }, static _ => { }));
        // Not purchased but live, so the button is shown as for a pass still on sale.
        view.RefreshButton(purchased: false, isLive: true);
    }
}
