/*
 * Reports exchanges of the Christmas event and the start and end of the restaurant event. Most
 * values come ready from the caller. The end event also takes the counters that the player's facts
 * hold for the restaurant event, so these must not be reset before it is sent.
 */
namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    public static void SendCustomEvent_ChristmasEvent_Reward(ChristmasExchange exchange) => Send(
        "ChristmasEvent_Reward",
        ("Exchange_Item", exchange.ItemID),
        ("Exchange_Item_amount", exchange.TotalCount),
        ("CurrentEventItem", exchange.Currency),
        ("RewardType", exchange.RewardType),
        ("RewardCost", exchange.Cost),
        ("RewardExchangeCount", exchange.Count));

    /// <summary>The restaurant event.</summary>
    public static class DevOvEza
    {
        /// <param name="totalEventCount">Events that the player joined, with this one.</param>
        /// <param name="dailyEventCount">Those of today.</param>
        public static void SendEvent_Start(int totalEventCount, int dailyEventCount) => Send(
            "DevOvEza_Start", ("total_event_count", totalEventCount), ("daily_event_count", dailyEventCount));

        /// <summary>
        /// Repeats the two counts of the start event under the same keys, so that a start and its
        /// end can be matched. The lambda receives the player's facts from Send, which is why the
        /// caller passes no counters.
        /// </summary>
        public static void SendEvent_End(RestaurantEnd end) => Send("DevOvEza_End", player =>
        [
            ("total_event_count", end.TotalEventCount),
            ("daily_event_count", end.DailyEventCount),
            ("Event_FinalRanking", end.Ranking),
            ("Event_RewardType", end.RewardType),
            ("Event_RewardValue", end.RewardValue),
            .. Describe(player.RestaurantCounters),
        ]);

        /// <summary>
        /// The cast of the playtime to long cuts a fraction off instead of rounding: 90.7 would be
        /// told as 90.
        /// </summary>
        private static (string Key, EventValue Value)[] Describe(RestaurantCounters counters) =>
        [
            ("Event_SessionCount", counters.SessionCount),
            ("Event_TotalPlaytime", (long)counters.TotalPlaytime),
            ("Event_TotalTryCount", counters.TotalTryCount),
            ("Event_NormalStagesCleared", counters.NormalStagesCleared),
            ("Event_TotalScore", counters.TotalScore),
            ("Event_TotalFeed", counters.TotalFeed),
            ("Event_TotalSnakeBody", counters.TotalSnakeBody),
            ("Event_TotalSnakeHead", counters.TotalSnakeHead),
            ("Event_ISAdCount", counters.ISAdCount),
            ("Event_RVAdCount", counters.RVAdCount),
            ("Event_ReviveCount", counters.ReviveCount),
            ("Event_RevivesWithGems", counters.RevivesWithGems),
            ("Event_RevivesWithRV", counters.RevivesWithRV),
        ];
    }
}
