/*
 * Opens the attendance board if it is due, begins an absent player's week anew and claims the
 * day's gift, doubled when a video is watched for it.
 */
using System.Numerics;
using Coilrun.Attendance;
using Ostrel.LaunchOps.Ads;

namespace Economy;

/// <summary>Takes what the attendance board gives.</summary>
internal static class AttendanceBoards
{
    public static void Visit(Videos videos)
    {
        if (AttendanceManager.Instance.GetModel() is not { } model || !model.IsDue()) return;
        model.Open();
        if (model.IsAbsent()) model.Restart();
        videos.WatchFor(ERewardedPlacement.AttendanceGetDouble, () => Claim(model, isDouble: true));
        // For a day without a video; after a doubled claim, the check in Claim decides whether
        // anything is left.
        Claim(model, isDouble: false);
    }

    private static void Claim(AttendanceModel model, bool isDouble)
    {
        if (!model.CanClaimWeeklyReward(model.WeeklyReceiveDay)) return;
        model.ReceiveWeeklyReward(Vector3.Zero, isDouble, ERewardedPlacement.AttendanceGetDouble, static () => { });
        // Asked only after the day's gift is received, as that can change the answer.
        if (model.CanClaimProgressRewardToday) model.ProgressPanelModel.ReceiveReward(Vector3.Zero, static () => { });
    }
}
