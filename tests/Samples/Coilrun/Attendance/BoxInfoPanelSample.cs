/*
 * Shows the box panel with two rewards that can be received, a large sum of coins and some gems,
 * to see them side by side.
 */
using Coilrun;
using Coilrun.Attendance.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.Attendance;

internal sealed class BoxInfoPanelSample() : Sample<BoxInfoPanel>("Attendance/BoxInfoPanel")
{
    protected override void Fill(BoxInfoPanel view) => view.Show(
    [
        new RewardUIModel(ERewardState.CanReceived, EPublicRewardType.Coin_Fixed, 88_800, 1),
        new RewardUIModel(ERewardState.CanReceived, EPublicRewardType.Gem, 100, 1),
    ]);
}
