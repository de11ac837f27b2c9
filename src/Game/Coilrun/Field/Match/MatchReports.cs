/*
 * Sends the analytics of one match: whether the stage is new, the start, and the end with its
 * figures. ReportStart leaves a description of the running match with AnalyticsHelper, and
 * ReportEnd takes it away again after the last event. The figures are read from the match's own
 * objects when a report is made, so ReportEnd has to run while these still hold the final state.
 */
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What a match tells analytics of its start and its end.</summary>
public sealed class MatchReports(
    FieldSnakes snakes, FieldArena arena, MatchClock clock, FieldRanking ranking, MatchBoosts boosts, ReviveCount revives)
{
    /// <summary>To be called before the attempt is counted.</summary>
    public static void ReportAttempt()
    {
        // Only the first try of a stage finds 0 here; a retry sends nothing.
        var stage = UserDataManager.Stage;
        if (stage.StageAttempt == 0) AnalyticsHelper.Stage.SendCustomEvent_StageStart(stage.StageNumber);
    }

    public void ReportStart(bool isGoldRush, Func<int> getBossLevel)
    {
        // The flags are fixed now, while the three functions read level and time whenever they are
        // called. The time loses its fraction: 59.9 seconds left give 59.
        AnalyticsHelper.SetIngameInfo(new AnalyticsHelper.IngameInfo
        {
            IsEquipItemLevel = boosts.IsBrought(EBoostType.Level),
            IsEquipItemSpeed = boosts.IsBrought(EBoostType.Speed),
            IsEquipItemMagnet = boosts.IsBrought(EBoostType.Magnet),
            IsGoldRushOn = isGoldRush,
            IsDevOvEzaEventOn = RestaurantEventManager.Instance.IsRacing,
            GetSnakeLevel = () => snakes.Player.BaseStat.Level,
            GetBossLevel = getBossLevel,
            GetRemainTime = () => (int)clock.LeftTime,
        });
        AnalyticsHelper.Stage.SendEvent_Start(RestaurantEventManager.Instance.GetStanding());
    }

    /// <param name="isTimeExtended">Whether the player was offered more time.</param>
    /// <param name="isChristmas">Whether there were baubles to find.</param>
    public void ReportEnd(EGameOverReason reason, bool isTimeExtended, bool isChristmas)
    {
        // A won match sends two events, this one and the general end below; a lost one only the
        // latter.
        if (reason == EGameOverReason.Success) AnalyticsHelper.Stage.SendEvent_StageComplete(UserDataManager.Stage.StageNumber);
        AnalyticsHelper.Stage.SendEvent_End(
            new StageEnd
            {
                Reason = reason,
                Rank = ranking.RankOf(snakes.Player),
                KillCount = snakes.Player.KillCount,
                ReviveCount = revives.Total,
                RVReviveCount = revives.Of(EReviveType.RV),
                IsTimeExtended = isTimeExtended,
                RVCountLevel = boosts.CountWatched(EBoostType.Level),
                RVCountSpeed = boosts.CountWatched(EBoostType.Speed),
                RVCountMagnet = boosts.CountWatched(EBoostType.Magnet),
            },
            RestaurantEventManager.Instance.GetStanding());
        AnalyticsHelper.Stage.SendEvent_TimeAttack_Try_End_Obstacle(reason, arena.ObstacleLevel);
        if (isChristmas) ReportBaubles();
        // Comes last, so that the description stays in place while the end events go out. Its
        // functions would otherwise keep this match's snakes and clock referenced.
        AnalyticsHelper.SetIngameInfo(null);
    }

    private void ReportBaubles()
    {
        // The manager turns the player's item count into the number reported.
        var winter = ChristmasEventManager.Instance;
        AnalyticsHelper.SendCustomEvent_ChristmasEvent_Try_End(
            winter.GetCollected(snakes.Player.EventItemCount), winter.IsPurchasedPass, winter.Currency);
    }
}
