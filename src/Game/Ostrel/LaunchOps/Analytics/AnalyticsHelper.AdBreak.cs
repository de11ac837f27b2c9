namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Breaks in the middle of a match.</summary>
    public static class AdBreak
    {
        /// <param name="type">What it offers.</param>
        /// <param name="round">The number of the break in its match, from 1.</param>
        /// <param name="configuredPlayTime">Seconds that the match takes.</param>
        /// <param name="currentPlayTime">Seconds played before it.</param>
        public static void SendEvent_Start(int type, int round, int configuredPlayTime, int currentPlayTime) =>
            SendEvent("InGame_AD_Break_Start", Describe(type, round, configuredPlayTime, currentPlayTime));

        /// <inheritdoc cref="SendEvent_Start"/>
        /// <param name="isRvWatch">The player watched the video.</param>
        /// <param name="roundRewardId">The row that he drew.</param>
        public static void SendEvent_End(
            int type, int round, bool isRvWatch, int roundRewardId, int configuredPlayTime, int currentPlayTime)
        {
            var values = Describe(type, round, configuredPlayTime, currentPlayTime);
            values["isRVWatch"] = isRvWatch ? 1 : 0;
            values["AdBreakReward"] = roundRewardId;
            SendEvent("InGame_AD_Break_End", values);
        }

        private static Dictionary<string, object> Describe(int type, int round, int configuredPlayTime, int currentPlayTime)
        {
            var values = GenerateCommonParams();
            values["ConfiguredPlayTime"] = configuredPlayTime;
            values["CurrentPlayTime"] = currentPlayTime;
            values["AdBreakType"] = type;
            values["AdBreakCount"] = round;
            return values;
        }
    }
}
