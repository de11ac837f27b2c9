using System.Numerics;
using Coilrun.Attendance;
using Coilrun.UserData;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>Looks at the attendance board as the lobby would, and takes what it gives.</summary>
/// <param name="watchesVideos">To save a week after a missed day.</param>
internal sealed class AttendanceVisits(bool watchesVideos)
{
    private readonly AttendanceModel _model = Open();

    /// <summary>What the player gets on the board that is open.</summary>
    /// <param name="isLate">He lets it lie open for ten minutes before he takes it.</param>
    /// <returns>What he did there, or none when the board had nothing for him.</returns>
    public string? Visit(bool isLate = false)
    {
        if (!_model.IsDue()) return null;
        _model.Open();
        string news = "";
        if (_model.IsAbsent())
        {
            bool isSaved = watchesVideos && _model.CanDefenceNextWeeklyReward();
            if (isSaved) ScreenlessGame.Watch(() => AdsHelper.RewardedVideo.Show(ERewardedPlacement.AttendanceDefence, _ => _model.Defend()));
            else _model.Restart();
            news = isSaved ? "saved by a video, " : "begun anew, ";
        }

        if (isLate) ScreenlessGame.Wait(600);
        int day = _model.WeeklyReceiveDay;
        if (!_model.CanClaimWeeklyReward(day)) return news + "nothing to claim";
        _model.ReceiveWeeklyReward(Vector3.Zero, false, ERewardedPlacement.Unknown, static () => { });
        news += $"day {day}";
        if (!_model.CanClaimProgressRewardToday) return news;
        news += $", {_model.ProgressReceiveDay} days on the track";
        _model.ProgressPanelModel.ReceiveReward(Vector3.Zero, static () => { });
        return news;
    }

    private static AttendanceModel Open()
    {
        var model = new AttendanceModel();
        model.Init(AttendanceManager.Instance.ReceiveReward);
        return model;
    }
}
