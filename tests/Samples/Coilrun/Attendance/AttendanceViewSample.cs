/*
 * Shows the attendance view on a board where three days are claimed, so that the fourth comes
 * next.
 */
using Coilrun.Attendance.UI;

namespace Samples.Coilrun.Attendance;

internal sealed class AttendanceViewSample() : Sample<AttendanceView>("Attendance/AttendanceView")
{
    public override double TimeToSettle => 3;

    protected override void Fill(AttendanceView view) => view.SetView(SampleBoard.CreateContext(SampleBoard.CreateModel(claimedDays: 3)));
}
