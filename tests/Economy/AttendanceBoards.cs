using System.Numerics;
using Coilrun.Attendance;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>Looks at the attendance board as the lobby would, and takes what it gives.</summary>
internal static class AttendanceBoards
{
    private const ERewardedPlacement Video = ERewardedPlacement.AttendanceOneMore;

    public static void Visit(GiftDiary diary, bool watchesVideos)
    {
        if (Open(watchesVideos) is not ({ } model, _)) return;
        int day = model.WeeklyReceiveDay;
        diary.Meet($"board, {model.WeeklyPanelModel.GetRewards(day)![0].RewardType}");
        diary.Note("board", 0, () => Claim(model));
        if (!watchesVideos) return;
        diary.Note("board", 1, () => ScreenlessGame.Watch(() => AdsHelper.RewardedVideo.Show(Video, _ => ClaimMore(model, day))));
    }

    /// <summary>The same for a diary in words.</summary>
    /// <param name="watchesVideos">To save his week after a missed day.</param>
    /// <param name="isLate">He lets the board lie open for ten minutes before he takes anything.</param>
    /// <returns>What he did there, or none when it had nothing for him.</returns>
    public static string? Visit(bool watchesVideos, bool isLate = false)
    {
        if (Open(watchesVideos) is not ({ } model, var news)) return null;
        if (isLate)
        {
            ScreenlessGame.Wait(600);
            news += "open for ten minutes, ";
        }

        return news + Claim(model);
    }

    private static (AttendanceModel Model, string News)? Open(bool watchesVideos)
    {
        if (AttendanceManager.Instance.GetModel() is not { } model || !model.IsDue()) return null;
        model.Open();
        if (!model.IsAbsent()) return (model, "");
        if (!watchesVideos || !model.CanDefenceNextWeeklyReward())
        {
            model.Restart();
            return (model, "begun anew, ");
        }

        ScreenlessGame.Watch(() => AdsHelper.RewardedVideo.Show(ERewardedPlacement.AttendanceDefence, _ => model.Defend()));
        return (model, "saved by a video, ");
    }

    private static string Claim(AttendanceModel model)
    {
        int day = model.WeeklyReceiveDay;
        if (!model.CanClaimWeeklyReward(day)) return "nothing to claim";
        model.ReceiveWeeklyReward(Vector3.Zero, false, ERewardedPlacement.Unknown, static () => { });
        if (!model.CanClaimProgressRewardToday) return $"day {day}";
        model.ProgressPanelModel.ReceiveReward(Vector3.Zero, static () => { });
        return $"day {day}, {model.ProgressReceiveDay} days on the track";
    }

    // Coins and gems once more, and coins beside all else.
    private static void ClaimMore(AttendanceModel model, int day)
    {
        var source = new SourceInfo(ECurrencySource.RVReward, nameof(Video));
        var rows = model.WeeklyPanelModel.GetRewards(day)!;
        bool isAgain = day < ATDWeeklyPanelData.LAST_REWARD_DAY && rows[^1].RewardType is EPublicRewardType.Coin_Fixed or EPublicRewardType.Gem;
        var (type, value) = isAgain ? (rows[0].RewardType, rows[0].reward_value) : (EPublicRewardType.Coin_Fixed, model.RVBonusCoin);
        AttendanceManager.Instance.ReceiveReward(new AttendanceReward(source, type, value, Vector3.Zero), null);
    }
}
