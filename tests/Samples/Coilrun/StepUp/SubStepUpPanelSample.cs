/*
 * Opens the small panel with a fixed coin reward, given two different amounts, in its Ready state.
 */
using Coilrun.StepUp;
using Ostrel.Statics;

namespace Samples.Coilrun.StepUp;

internal sealed class SubStepUpPanelSample() : Sample<SubStepUpPanel>("StepUp/SubStepUpPanel")
{
    protected override void Fill(SubStepUpPanel view)
    {
        view.Init(new StepUpPanelContext(new StepUpRewardInst(1, EStepUpRewardType.Coin_Fixed, 88_800, 66_600, 1), null, null, null));
        view.Refresh(EStepUpPanelState.Ready);
    }
}
