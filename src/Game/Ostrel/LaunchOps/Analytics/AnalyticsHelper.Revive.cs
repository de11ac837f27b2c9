/*
 * Reports how a revive offer ended. SendEvent_End sends the decision itself and, through
 * DescribeMatch, the modes of the match and the restaurant event's values. DescribeTries builds
 * the part of those values that the stage events send too.
 */
namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>
    /// Stage_Start, Stage_End and Revive_End share these keys, so a change here alters them all.
    /// </summary>
    private static (string Key, EventValue Value)[] DescribeTries(RestaurantStanding standing) =>
    [
        ("EEA_TotalEventCount", standing.TotalEventCount),
        ("EEA_DailyEventCount", standing.DailyEventCount),
        ("EEA_CurrentEventTryCount", standing.EventTryCount),
        ("EEA_CurrentStageTryCount", standing.StageTryCount),
        ("EEA_MultiplierStatus", standing.Multiplier),
    ];

    /// <summary>Second lives.</summary>
    public static class Revive
    {
        /// <param name="end">What the player decided.</param>
        /// <param name="standing">None without a restaurant event.</param>
        public static void SendEvent_End(ReviveEnd end, RestaurantStanding? standing) => Send(
            "Revive_End",
            [
                ("isRevive", end.IsRevived),
                ("ReviveType", end.Type.ToString()),
                ("ReviveCount", end.Count),
                ("ReviveCost", end.Cost),
                .. DescribeMatch("Revive.SendEvent_End", match => [.. DescribeModes(match), .. Describe(match, end, standing)]),
            ]);

        /// <summary>
        /// A standing alone is not enough: the match must have the event on too, otherwise the EEA
        /// keys are left out rather than sent as 0.
        /// </summary>
        private static (string Key, EventValue Value)[] Describe(IngameInfo match, ReviveEnd end, RestaurantStanding? standing) =>
            standing is null || !match.IsDevOvEzaEventOn ? [] :
            [
                ("EEA_RevivePlacement", end.Placement),
                .. DescribeTries(standing),
                ("EEA_TimeLeft", standing.TimeLeft),
            ];
    }
}
