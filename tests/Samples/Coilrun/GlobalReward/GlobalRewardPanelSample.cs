/*
 * Shows the reward panel with the first sample reward, the coins, and an empty callback.
 */
using Coilrun.GlobalReward;

namespace Samples.Coilrun.GlobalReward;

internal sealed class GlobalRewardPanelSample() : Sample<GlobalRewardPanel>("GlobalReward/GlobalRewardPanel")
{
    protected override void Fill(GlobalRewardPanel view) => view.Show(SampleRewards.Take(1)[0], 1, static () => { });
}
