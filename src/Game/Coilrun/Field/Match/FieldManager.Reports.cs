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
        var stage = UserDataManager.Stage;
        if (stage.StageAttempt == 0) AnalyticsHelper.Stage.SendCustomEvent_StageStart(stage.StageNumber);
    }

    private void ReportStart()
    {
        AnalyticsHelper.SetIngameInfo(new AnalyticsHelper.IngameInfo
        {
            IsEquipItemLevel = _boostedItemSet.Contains(EBoostType.Level),
            IsEquipItemSpeed = _boostedItemSet.Contains(EBoostType.Speed),
            IsEquipItemMagnet = _boostedItemSet.Contains(EBoostType.Magnet),
            IsGoldRushOn = _isGoldRush,
            IsDevOvEzaEventOn = RestaurantEventManager.Instance.IsRacing,
            GetSnakeLevel = () => _player.BaseStat.Level,
            GetBossLevel = () => BossLevel,
            GetRemainTime = () => (int)_clock.LeftTime,
        });
        AnalyticsHelper.Stage.SendEvent_Start(RestaurantEventManager.Instance.GetStanding());
    }

    private void ReportEnd(EGameOverReason reason)
    {
        if (reason == EGameOverReason.Success) AnalyticsHelper.Stage.SendEvent_StageComplete(UserDataManager.Stage.StageNumber);
        AnalyticsHelper.Stage.SendEvent_End(
            new StageEnd
            {
                Reason = reason,
                Rank = PlayerRank,
                KillCount = _player.KillCount,
                ReviveCount = _revives.Total,
                RVReviveCount = _revives.Of(EReviveType.RV),
                IsTimeExtended = _uiManager is { TimeExtended: true },
                RVCountLevel = _rvBoostCountDict.GetValueOrDefault(EBoostType.Level),
                RVCountSpeed = _rvBoostCountDict.GetValueOrDefault(EBoostType.Speed),
                RVCountMagnet = _rvBoostCountDict.GetValueOrDefault(EBoostType.Magnet),
            },
            RestaurantEventManager.Instance.GetStanding());
        AnalyticsHelper.Stage.SendEvent_TimeAttack_Try_End_Obstacle(reason, ObstacleLevel);
        if (_isChristmas) ReportBaubles();
        AnalyticsHelper.SetIngameInfo(null);
    }

    private void ReportBaubles()
    {
        var winter = ChristmasEventManager.Instance;
        AnalyticsHelper.SendCustomEvent_ChristmasEvent_Try_End(
            winter.GetCollected(_player.EventItemCount), winter.IsPurchasedPass, winter.Currency);
    }
}
