using Engine;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <param name="eventItems">What the player took home.</param>
    /// <param name="isPassBought">Whether he has the event's pass.</param>
    /// <param name="currency">What he has now of the event's currency.</param>
    public static void SendCustomEvent_ChristmasEvent_Try_End(int eventItems, bool isPassBought, int currency) => Send(
        "ChristmasEvent_Try_End", ("Eventitem_get", eventItems), ("pass_enable", isPassBought), ("CurrentEventItem", currency));

    private static (string Key, EventValue Value)[] DescribeStageAds(IPlayerFacts player) =>
        [("CurrentStageRVCount", player.StageRVWatchCount), ("CurrentStageISCount", player.StageISWatchCount)];

    /// <summary>Matches, and the stages that they lead to.</summary>
    public static class Stage
    {
        private const string KEY_OLD_STARTS = "ola_ah_ssse";
        private const string KEY_OLD_COMPLETES = "ola_ah_ssce";

        /// <summary>The starts of all stages before the one that was begun first are told.</summary>
        public static bool IsSendedOldStageStartEvents => Host.Current.Preferences.Has(KEY_OLD_STARTS);

        public static bool IsSendedOldStageCompleteEvents => Host.Current.Preferences.Has(KEY_OLD_COMPLETES);

        /// <summary>The player tries a stage for the first time.</summary>
        public static void SendCustomEvent_StageStart(int stage)
        {
            foreach (int told in GetStagesToTell(stage, KEY_OLD_STARTS)) AnalyticsManager.Instance.StageEvent?.Start(told);
        }

        /// <summary>The player cleared a stage.</summary>
        public static void SendEvent_StageComplete(int stage)
        {
            foreach (int told in GetStagesToTell(stage, KEY_OLD_COMPLETES))
                AnalyticsManager.Instance.StageEvent?.End(told, isSuccess: true, score: 0);
        }

        /// <param name="standing">None without a restaurant event.</param>
        public static void SendEvent_Start(RestaurantStanding? standing) => Send("Stage_Start", player =>
        [
            ("EquipSkinSnakeID", player.EquippedSkinID),
            ("EquipSkinFeedID", player.EquippedFeedID),
            .. DescribeStageAds(player),
            .. DescribeMatch("Stage.SendEvent_Start", match => Describe(match, standing)),
        ]);

        /// <inheritdoc cref="SendEvent_Start"/>
        /// <param name="end">How it went.</param>
        public static void SendEvent_End(StageEnd end, RestaurantStanding? standing) => Send("Stage_End", player =>
        [
            ("StageClearResult", (int)end.Reason),
            ("StageRanking", end.Rank),
            ("KillCount", end.KillCount),
            ("ReviveCount", end.ReviveCount),
            ("RVReviveCount", end.RVReviveCount),
            ("RVExtraTimeCount", end.IsTimeExtended),
            ("RVCountLevel", end.RVCountLevel),
            ("RVCountSpeed", end.RVCountSpeed),
            ("RVCountMagnet", end.RVCountMagnet),
            .. DescribeStageAds(player),
            .. DescribeMatch("Stage.SendEvent_End", match => Describe(match, standing)),
        ]);

        /// <param name="reason">How the match ended.</param>
        /// <param name="obstacleLevel">0 without obstacles.</param>
        public static void SendEvent_TimeAttack_Try_End_Obstacle(EGameOverReason reason, int obstacleLevel) => Send(
            "TimeAttack_Try_End_Obstacle", ("tryendreason", (int)reason), ("obstacle_level", obstacleLevel));

        // Whoever was farther already when this was first counted would lack the stages before: they are told once.
        private static IEnumerable<int> GetStagesToTell(int stage, string key)
        {
            var saved = Host.Current.Preferences;
            if (stage <= 1 || saved.Has(key)) return [stage];
            saved.Set(key, 1);
            return Enumerable.Range(1, stage);
        }

        private static (string Key, EventValue Value)[] Describe(IngameInfo match, RestaurantStanding? standing) =>
        [
            .. DescribeModes(match),
            .. DescribeLevels(match),
            ("EquipItemLevel", match.IsEquipItemLevel),
            ("EquipItemSpeed", match.IsEquipItemSpeed),
            ("EquipItemMagnet", match.IsEquipItemMagnet),
            .. DescribeStanding(match, standing),
        ];

        private static (string Key, EventValue Value)[] DescribeStanding(IngameInfo match, RestaurantStanding? standing) =>
            standing is null || !match.IsDevOvEzaEventOn ? [] :
            [
                .. DescribeTries(standing),
                ("EEA_CurrentRanking", standing.Ranking),
                ("EEA_TimeLeft", standing.TimeLeft),
            ];
    }
}
