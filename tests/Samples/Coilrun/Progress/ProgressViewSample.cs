/*
 * Shows the progress view: the context goes in first, then the track's current standing.
 */
using Coilrun.Progress;

namespace Samples.Coilrun.Progress;

internal sealed class ProgressViewSample() : Sample<ProgressView>("Progress/ProgressView")
{
    protected override void Fill(ProgressView view)
    {
        view.Init(SampleTrack.Context());
        view.Refresh(SampleTrack.Track(progression: 1));
    }
}
