/*
 * Opens the auto-play view with a first callback that answers false.
 */
using Ostrel.AutoPlay;

namespace Samples.Ostrel.AutoPlay;

internal sealed class AutoPlayViewSample() : Sample<AutoPlayView>("AutoPlayView")
{
    protected override void Fill(AutoPlayView view) => view.Init(static () => false, static _ => { });
}
