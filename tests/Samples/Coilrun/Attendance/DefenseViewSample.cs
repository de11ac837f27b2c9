/*
 * Shows the defense view on a board where six days are claimed, so that the seventh comes next.
 */
using Coilrun.Attendance.UI;

namespace Samples.Coilrun.Attendance;

internal sealed class DefenseViewSample() : Sample<DefenseView>("Attendance/DefenseView")
{
    public override double TimeToSettle => 4;

    protected override void Fill(DefenseView view) => view.SetView(SampleBoard.CreateModel(claimedDays: 6), static () => { }, static () => { });
}
