using Engine;
using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>The lobby and what its buttons open.</summary>
public static partial class AnalyticsHelper
{
    /// <summary>How the player has set up his game, at the first start of each day.</summary>
    public static void SendCustomEvent_ProgressionStatus()
    {
        if (Current.Player is not { } player) return;
        Host.Current.Log.Info($"DailyCount - {player.AppOpensToday}");
        if (player.AppOpensToday != 1) return;
        Send(
            "progression_STATUS",
            ("EquippedSkin", player.EquippedSkinName),
            ("Toggle_Sound", player.IsSoundOn),
            ("Toggle_Haptic", player.IsHapticOn),
            ("Toggle_WebIndexing", player.IsWebIndexingOn),
            ("SNS_RewardCount", player.SocialFollowCount));
    }

    public static void SendCustomEvent_Bottom_UI(ELobbyButtonType button) => Send("BottomUI", ("Menu", button.ToString()));

    /// <param name="shownToday">With this time.</param>
    public static void SendCustomEvent_SocialEnter(int shownToday) => Send("snsEnter", ("DailyVisitCount_SNS", shownToday));

    /// <param name="platform">Where the player follows the game now.</param>
    /// <param name="followCount">On how many, with this one.</param>
    public static void SendCustomEvent_snsReward_STATUS(ESocialPlatform platform, int followCount) =>
        Send("snsReward_STATUS", ("SNStype", platform.ToString()), ("SNS_RewardCount", followCount));

    /// <inheritdoc cref="SendCustomEvent_snsReward_STATUS"/>
    /// <param name="placement">From where he went there.</param>
    public static void SendCustomEvent_SNS_Follow(ESocialPlatform platform, ESocialPlacement placement, int followCount) => Send(
        "SNS_Follow",
        ("SNStype", platform.ToString()), ("SNS_Placement", placement.ToString()), ("SNS_RewardCount", followCount));

    /// <param name="bestScore">The highest level on this stage.</param>
    /// <param name="boxNumber">From 1.</param>
    public static void SendCustomEvent_ProgressionBoxClick(int bestScore, int boxNumber) => Send("progression_box_click", player =>
        [("progression_box_number", $"{player.StageNumber}-{boxNumber}"), ("BestScore", bestScore)]);

    public static void Do_SendCustomEvent_StepupEnter() =>
        Send("StepupEnter", player => [("DailyVisitCount_Stepup", player.StepUpVisitsToday)]);

    public static void SendCustomEvent_StepupCompleteStatus() =>
        Send("StepupComplete_STATUS", player => [("DailyComplete_Stepup", player.StepUpVideosToday)]);

    public static void Do_SendCustomEvent_LuckySpinEnter() =>
        Send("LuckySpinEnter", player => [("DailyVisitCount_LuckySpin", player.LuckySpinVisitsToday)]);

    /// <summary>Spins of today, with the one that turns now.</summary>
    public static void SendCustomEvent_LuckySpinStatus(int dailyFreeSpinCount, int dailyRVSpinCount) =>
        Send("LuckySpin_STATUS", ("DailyFreeSpin", dailyFreeSpinCount), ("DailyRVSpin", dailyRVSpinCount));

    /// <param name="step">1 when the first step shows, 2 when the second begins, 3 when it ends.</param>
    public static void SendCustomEvent_Talent_Onboarding(int step) => Send("Talent_Onboarding", ("Step", step));

    public static void SendCustomEvent_Talent_Levelup(int talentDataID) => Send("Talent_Levelup", ("talent_id", talentDataID));

    /// <param name="count">Weeks that the player joined, with this one.</param>
    public static void SendCustomEvent_Leaderboard_Start(int count) => Send("Leaderboard_Start", ("leaderboard_count", count));

    /// <param name="grade">The grade of the player.</param>
    /// <param name="isPromoted">His place is good enough to rise.</param>
    /// <param name="day">The one that closed.</param>
    public static void SendCustomEvent_Leaderboard_Day_Close(int grade, bool isPromoted, int day) => Send(
        "Leaderboard_Day_Close", ("result", isPromoted ? "Promote" : "Stay"), ("grade_id", grade), ("leaderboard_Day", day));
}
