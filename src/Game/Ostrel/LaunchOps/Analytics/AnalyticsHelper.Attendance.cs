
/*
 * Reports the rewards for coming back, weekly and by progress, both built on the same three fields
 * for day, type and value.
 */
namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>What players get for coming back each day.</summary>
    public static class Attendance
    {
        /// <summary>
        /// The weekly event adds the reward group after the shared fields; the progress event has
        /// no group to tell.
        /// </summary>
        public static void SendEvent_Atdweekly_Reward(int rewardDay, int rewardType, int rewardValue, int group) =>
            Send("Atdweekly_Reward", [.. Describe(rewardDay, rewardType, rewardValue), ("RewardGroupid", group)]);

        public static void SendEvent_Atdprogress_Reward(int rewardDay, int rewardType, int rewardValue) =>
            Send("Atdprogress_Reward", Describe(rewardDay, rewardType, rewardValue));

        private static (string Key, EventValue Value)[] Describe(int rewardDay, int rewardType, int rewardValue) =>
            [("RewardDay", rewardDay), ("RewardType", rewardType), ("RewardValue", rewardValue)];
    }
}
