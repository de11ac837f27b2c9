/*
 * Shows the rewards of all five track groups, with a long wait until the view settles.
 */
using Coilrun.Progress;

namespace Samples.Coilrun.Progress;

internal sealed class ProgressRewardViewSample() : Sample<ProgressRewardView>("Progress/ProgressRewardView")
{
    public override double TimeToSettle => 10;

    protected override void Fill(ProgressRewardView view) => view.Init(SampleTrack.Groups, null, null, static () => { });
}
