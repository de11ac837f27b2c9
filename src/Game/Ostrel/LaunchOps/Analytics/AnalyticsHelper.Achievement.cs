/*
 * Reports finished and claimed steps, for single achievements and for the points they bring.
 * Completing and claiming share one description per kind, so the two events of a step carry the
 * same fields and differ in name alone.
 */
using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Steps of achievements, and of the points that they bring.</summary>
    public static class Achievement
    {
        public static void SendEvent_AchvListComplete(int uniqueId, int groupId, int step) =>
            Send("Achv_List_Complete", DescribeList(uniqueId, groupId, step));

        public static void SendEvent_AchvListClaim(int uniqueId, int groupId, int step) =>
            Send("Achv_List_Claim", DescribeList(uniqueId, groupId, step));

        public static void SendEvent_AchvPointComplete(int uniqueId, int step) =>
            Send("Achv_Point_Complete", DescribePoint(uniqueId, step));

        public static void SendEvent_AchvPointClaim(int uniqueId, int step) =>
            Send("Achv_Point_Claim", DescribePoint(uniqueId, step));

        private static (string Key, EventValue Value)[] DescribeList(int uniqueId, int groupId, int step) =>
        [
            .. DescribeSource("ListReward", uniqueId),
            ("AchvListID", uniqueId),
            ("AchvListGroup", groupId),
            ("AchvListStep", step),
        ];

        private static (string Key, EventValue Value)[] DescribePoint(int uniqueId, int step) =>
            [.. DescribeSource("PointReward", uniqueId), ("AchvPointID", uniqueId), ("AchvPointStep", step)];

        /// <summary>
        /// Uses the same three keys as the currency events, so a step can be matched with the coins
        /// or gems it paid. The id therefore goes out twice: list step 12 gives GetSubType
        /// "ListReward", GetTypeID 12 and AchvListID 12.
        /// </summary>
        private static (string Key, EventValue Value)[] DescribeSource(string kind, int uniqueId) =>
            [("GetType", (int)ECurrencySource.Achievement), ("GetSubType", kind), ("GetTypeID", uniqueId)];
    }
}
