/*
 * Fills the reward info panel with the first sample reward and its line switched on.
 */
using Coilrun.GlobalReward;

namespace Samples.Coilrun.GlobalReward;

internal sealed class RewardInfoPanelSample() : Sample<RewardInfoPanel>("GlobalReward/RewardInfoPanel")
{
    protected override void Fill(RewardInfoPanel view) => view.Init(SampleRewards.Take(1)[0], showLine: true);
}
