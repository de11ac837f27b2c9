/*
 * Plays one claim on the board as a chain of coroutines, paying through the model and showing each
 * step on the view. StartAttendance runs the outer sequence on the app, and that waits for
 * Co_Claim, which runs on the view. Co_Claim pays the day of the week, then a track reward if the
 * raised count brings one, and only then shows the next panels and buttons.
 */
using System.Collections;
using Coilrun.Attendance.UI;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Util;

namespace Coilrun.Attendance;

/// <summary>One opening of the board, from the first look to the close button. It pays at most one day.</summary>
internal sealed partial class AttendanceBoard(AttendanceView view, AttendanceModel model, ReceiveRewardEvent receiveReward)
{
    private static readonly LogClassPrinter Printer = new("AttendanceBoard", "#fff8dc");

    /// <summary>
    /// Set by the first claim; from then on StartAttendance starts nothing and only calls back.
    /// </summary>
    private Routine? _atdSequence;

    /// <summary>The guide of the first claim is running.</summary>
    public bool IsShowOB { get; private set; }

    /// <summary>Pays what the track still owes to whoever left the game in the middle of a claim.</summary>
    public void CheckProgressReward(Action doneCallback) => App.Coroutine(Co_CheckProgressReward(doneCallback));

    public void OnClickClaim() => StartAttendance(false, ERewardedPlacement.Unknown, null);

    private void StartAttendance(bool isDouble, ERewardedPlacement placement, Action? doneCallback)
    {
        if (_atdSequence is null) _atdSequence = App.Coroutine(Co_AttendanceSequence(isDouble, placement, doneCallback));
        else doneCallback?.Invoke();
    }

    // What is shown ends with the board; whoever waits for it is called all the same.
    private IEnumerator Co_AttendanceSequence(bool isDouble, ERewardedPlacement placement, Action? doneCallback)
    {
        yield return view.StartRoutine(Co_Claim(isDouble, placement));
        doneCallback?.Invoke();
    }

    private IEnumerator Co_CheckProgressReward(Action doneCallback)
    {
        if (model.CanClaimProgressRewardToday) yield return view.StartRoutine(Co_ClaimProgress());
        doneCallback();
    }

    private IEnumerator Co_Claim(bool isDouble, ERewardedPlacement placement)
    {
        view.HideAllButtons();
        // Kept in a local, because the payment moves the model on while the panels still animate
        // this day.
        int day = model.WeeklyReceiveDay;
        if (!model.CanClaimWeeklyReward(day))
        {
            Printer.Warning("Co_Claim", "단기보상을 더이상 받을 수 없습니다. (비정상적인 시도)");
            view.SetButtonBeforeClaim(model);
            yield break;
        }

        // Read before the payment, which sets IsCompleteOB; after it the guide would not show.
        IsShowOB = !model.IsCompleteOB;
        if (IsShowOB) view.SetOnboardingStepOnClaim();
        var seen = new CoroutineWaiter();
        model.ReceiveWeeklyReward(view.WeeklyPanel.GetCurrencyPos(day), isDouble, placement, seen.Signal);
        view.SetLeftTimeText();
        yield return CoroutineUtil.WaitForSeconds(0.5);
        // Coins and gems have signalled by now, a skin does so when its view has gone.
        yield return seen.Wait();
        yield return CoroutineUtil.WaitForSeconds(0.3);
        yield return CoroutineWaiter.Call(done => view.WeeklyPanel.StartReceiveSequence(day, done));
        yield return CoroutineUtil.WaitForSeconds(0.1);
        yield return CoroutineWaiter.Call(done => view.ProgressPanel.StartGaugebarSequence(model.ProgressReceiveDay, done));
        // The payment has raised the count: from 6 to 7, say, and a track row for day 7 is due
        // here.
        if (model.CanClaimProgressRewardToday) yield return Co_ClaimProgress();
        yield return CoroutineUtil.WaitForSeconds(0.1);
        if (IsShowOB) view.SetOnboardingStep_2(() => IsShowOB = false);
        ShowNextPanels();
        view.SetButtonAfterClaim(model, day);
    }

    private IEnumerator Co_ClaimProgress()
    {
        int day = model.ProgressReceiveDay;
        var seen = new CoroutineWaiter();
        model.ProgressPanelModel.ReceiveReward(view.ProgressPanel.GetCurrencyPos(day), seen.Signal);
        yield return CoroutineUtil.WaitForSeconds(0.5);
        yield return seen.Wait();
        yield return CoroutineUtil.WaitForSeconds(0.3);
        yield return CoroutineWaiter.Call(done => view.ProgressPanel.StartReceiveSequence(day, done));
    }

    /// <summary>
    /// Comes after the receive animations, since CheckLastGroup may change the track's rows and set
    /// its count back to 0.
    /// </summary>
    private void ShowNextPanels()
    {
        model.WeeklyPanelModel.CheckLastGroup();
        view.WeeklyPanel.ApplyDataToView();
        model.ProgressPanelModel.CheckLastGroup();
        view.ProgressPanel.ApplyDataToView();
    }
}
