/*
 * Opens the main panel with an EpicBox reward.
 */
using Coilrun.StepUp;
using Ostrel.Statics;

namespace Samples.Coilrun.StepUp;

/// <summary>The large gift, ready to be taken.</summary>
internal sealed class MainStepUpPanelSample() : Sample<MainStepUpPanel>("StepUp/MainStepUpPanel")
{
    protected override void Fill(MainStepUpPanel view)
    {
        view.Init(new StepUpPanelContext(new StepUpRewardInst(1, EStepUpRewardType.EpicBox, 1, 1, 7), null, null, null));
        // Both figures equal the 7 given to the reward, so progress is full, which fits the Ready
        // state set next.
        view.RefreshProgression(7, 7, immediate: true);
        view.Refresh(EStepUpPanelState.Ready, null);
    }
}
