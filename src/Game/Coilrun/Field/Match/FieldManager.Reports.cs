/*
 * Tells analytics how a match began and how it ended. ReportAttempt and ReportStart run in
 * StartGame, the first before the stage counts the attempt. ReportStart also leaves an IngameInfo
 * behind, which ReportEnd clears again when its own events are sent.
 */
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What a match reports of itself: its start and its end.</summary>
public sealed partial class FieldManager
{
    // Before the attempt is counted.
    private static void ReportAttempt()
    {
        // With StageAttempt at 0 the stage start is sent; from 1 on it is a retry and nothing goes
        // out.
        var stage = UserDataManager.Stage;
        if (stage.StageAttempt == 0) AnalyticsHelper.Stage.SendCustomEvent_StageStart(stage.StageNumber);
    }

    private void ReportStart()
    {
        // The flags are fixed now, while the levels and the time are functions that give the value
        // of the moment they are called. The time loses its fraction: 59.9 seconds become 59.
        AnalyticsHelper.SetIngameInfo(new AnalyticsHelper.IngameInfo
        {
            IsEquipItemLevel = _boosts.IsBrought(EBoostType.Level),
            IsEquipItemSpeed = _boosts.IsBrought(EBoostType.Speed),
            IsEquipItemMagnet = _boosts.IsBrought(EBoostType.Magnet),
            IsGoldRushOn = _isGoldRush,
            IsDevOvEzaEventOn = RestaurantEventManager.Instance.IsRacing,
            GetSnakeLevel = () => Player.BaseStat.Level,
            GetBossLevel = () => BossLevel,
            GetRemainTime = () => (int)_clock.LeftTime,
        });
        AnalyticsHelper.Stage.SendEvent_Start(RestaurantEventManager.Instance.GetStanding());
    }

    private void ReportEnd(EGameOverReason reason)
    {
        // A success sends two events, the completed stage first and then the end that all reasons
        // share.
        if (reason == EGameOverReason.Success) AnalyticsHelper.Stage.SendEvent_StageComplete(UserDataManager.Stage.StageNumber);
        AnalyticsHelper.Stage.SendEvent_End(
            new StageEnd
            {
                Reason = reason,
                Rank = PlayerRank,
                KillCount = Player.KillCount,
                ReviveCount = _revives.Total,
                RVReviveCount = _revives.Of(EReviveType.RV),
                IsTimeExtended = _uiManager is { TimeExtended: true },
                RVCountLevel = _boosts.CountWatched(EBoostType.Level),
                RVCountSpeed = _boosts.CountWatched(EBoostType.Speed),
                RVCountMagnet = _boosts.CountWatched(EBoostType.Magnet),
            },
            RestaurantEventManager.Instance.GetStanding());
        AnalyticsHelper.Stage.SendEvent_TimeAttack_Try_End_Obstacle(reason, _arena.ObstacleLevel);
        if (_isChristmas) ReportBaubles();
        // Comes last, so the events above are sent while the info is still set. It also lets go of
        // the functions that hold this match.
        AnalyticsHelper.SetIngameInfo(null);
    }

    private void ReportBaubles()
    {
        // Called only if the season flag was set in ReadyGame, so an event that begins during a
        // match isn't reported.
        var winter = ChristmasEventManager.Instance;
        AnalyticsHelper.SendCustomEvent_ChristmasEvent_Try_End(
            winter.GetCollected(Player.EventItemCount), winter.IsPurchasedPass, winter.Currency);
    }
}
