/*
 * Fills the box view with a mega box, loaded from the path the reward manager itself names.
 */
using Coilrun.GlobalReward;

namespace Samples.Coilrun.GlobalReward;

internal sealed class BoxOpenViewSample() : Sample<BoxOpenView>(GlobalRewardManager.PATH_BOX_OPEN_VIEW)
{
    public override double TimeToSettle => 1.2;

    protected override void Fill(BoxOpenView view) => view.Init(ERewardBoxType.Mega, static () => { });
}
