/*
 * Declares the attendance screen, its two reward panels and the defence screen, with empty bodies
 * for most display calls, while the panels' sequences finish at once by running their callback.
 */
using System.Numerics;
using Ostrel.Util;
namespace Coilrun.Attendance.UI;
public class AttendanceView : BehaviourBase
{
    public WeeklyPanel WeeklyPanel { get; } = null!;
    public ProgressPanel ProgressPanel { get; } = null!;
    public void SetView(AttendanceViewContext context) { }
    public void HideAllButtons() { }
    public void SetButtonBeforeClaim(AttendanceModel model) { }
    public void SetButtonAfterClaim(AttendanceModel model, int receiveDay) { }
    public void SetButtonAfterAnyOneMoreRV() { }
    public void ShowTapToContinue() { }
    public void SetLeftTimeText() { }
    public void SetOnboardingStepOnClaim() { }
    public void SetOnboardingStep_2(Action done) { }
}
public class WeeklyPanel : BehaviourBase { 
    /// <summary>
    /// Gives (0, 0, 0) whatever the day, since that is the default of Vector3.
    /// </summary>
    public Vector3 GetCurrencyPos(int day) => default;
    /// <summary>
    /// Runs done before returning, so the callback's work comes ahead of the caller's next
    /// statement, and an exception in it reaches the caller.
    /// </summary>
    public void StartReceiveSequence(int day, Action done) => done();
    public void ApplyDataToView() { }
}
public class ProgressPanel : BehaviourBase { 
    public Vector3 GetCurrencyPos(int day) => default;
    public void StartReceiveSequence(int day, Action done) => done();
    public void StartGaugebarSequence(int day, Action done) => done();
    public void ApplyDataToView() { }
}
public class DefenseView : BehaviourBase { public void SetView(AttendanceModel model, Action onClickDefence, Action onClickClose) { } }
