using System.Numerics;
using Coilrun.Attendance;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;

namespace Economy;

/// <summary>Looks at the attendance board as the lobby would, and takes what it gives.</summary>
internal static class AttendanceBoards
{
    /// <param name="watchesVideos">To save his week after a missed day.</param>
    /// <param name="isLate">He lets the board lie open for ten minutes before he takes anything.</param>
    /// <returns>What he did there, or none when it had nothing for him.</returns>
    public static string? Visit(bool watchesVideos, bool isLate = false)
    {
        if (AttendanceManager.Instance.GetModel() is not { } model || !model.IsDue()) return null;
        model.Open();
        var news = new List<string>();
        if (model.IsAbsent()) news.Add(ComeBack(model, watchesVideos));
        if (isLate)
        {
            ScreenlessGame.Wait(600);
            news.Add("open for ten minutes");
        }

        if (!model.CanClaimWeeklyReward(model.WeeklyReceiveDay)) return string.Join(", ", news.Append("nothing to claim"));
        news.Add($"day {model.WeeklyReceiveDay}");
        model.ReceiveWeeklyReward(Vector3.Zero, false, ERewardedPlacement.Unknown, static () => { });
        if (model.CanClaimProgressRewardToday)
        {
            news.Add($"{model.ProgressReceiveDay} days on the track");
            model.ProgressPanelModel.ReceiveReward(Vector3.Zero, static () => { });
        }

        return string.Join(", ", news);
    }

    private static string ComeBack(AttendanceModel model, bool watchesVideos)
    {
        if (watchesVideos && model.CanDefenceNextWeeklyReward())
        {
            ScreenlessGame.Watch(() => AdsHelper.RewardedVideo.Show(ERewardedPlacement.AttendanceDefence, _ => model.Defend()));
            return "saved by a video";
        }

        model.Restart();
        return "begun anew";
    }
}
