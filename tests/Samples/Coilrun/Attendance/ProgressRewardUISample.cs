/*
 * Shows a gem reward that can be received, in the form for the last reward, with a handler that
 * does nothing.
 */
using Coilrun;
using Coilrun.Attendance.UI;
using Ostrel.Statics;

namespace Samples.Coilrun.Attendance;

internal sealed class ProgressRewardUISample() : Sample<ProgressRewardUI>("Attendance/ProgressRewardUI")
{
    protected override void Fill(ProgressRewardUI view) =>
        view.SetView(new RewardUIModel(ERewardState.CanReceived, EPublicRewardType.Gem, 20, 28), isLastReward: true, static _ => { });
}
