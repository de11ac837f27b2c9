/*
 * Reports the start and the end of a break within a match. Both events join the facts of the
 * break, passed in by the caller, with the modes of the running match, which DescribeMatch looks
 * up in the shared state.
 */
namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Breaks in the middle of a match.</summary>
    public static class AdBreak
    {
        /// <summary>
        /// Needs a running match for the mode fields. Without one, DescribeMatch logs an error
        /// under the given name and adds nothing, and the event is still sent with the break's four
        /// fields.
        /// </summary>
        public static void SendEvent_Start(AdBreakRound round) => Send(
            "InGame_AD_Break_Start", [.. Describe(round), .. DescribeMatch("AdBreak.SendEvent_Start", DescribeModes)]);

        /// <param name="round">The break.</param>
        /// <param name="isRvWatch">The player watched the video.</param>
        /// <param name="roundRewardId">The row that he drew.</param>
        public static void SendEvent_End(AdBreakRound round, bool isRvWatch, int roundRewardId) => Send(
            "InGame_AD_Break_End",
            [
                .. Describe(round),
                ("isRVWatch", isRvWatch),
                ("AdBreakReward", roundRewardId),
                .. DescribeMatch("AdBreak.SendEvent_End", DescribeModes),
            ]);

        private static (string Key, EventValue Value)[] Describe(AdBreakRound round) =>
        [
            ("ConfiguredPlayTime", round.ConfiguredPlayTime),
            ("CurrentPlayTime", round.CurrentPlayTime),
            ("AdBreakType", (int)round.Type),
            ("AdBreakCount", round.Round),
        ];
    }
}
