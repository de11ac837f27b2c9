namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    public static class Mission
    {
        public static void SendEvent_Mission_TaskStart(int group, int missionID) =>
            Send("Mission_Task_Start", ("Group ID", group), ("Mission ID", missionID));

        public static void SendEvent_Mission_TaskComplete(int group, int missionID) =>
            Send("Mission_Task_Complete", ("Group ID", group), ("Mission ID", missionID));

        public static void SendEvent_Mission_ChapterStart(int chapter) => Send("Mission_Chapter_Start", ("Chapter ID", chapter));

        /// <param name="chapter">The one that comes next.</param>
        public static void SendEvent_Mission_ChapterComplete(int chapter) =>
            Send("Mission_Chapter_Complete", ("Chapter ID", chapter));

        /// <param name="step">1 when a newcomer opens his missions, 2 when he has seen the first one done.</param>
        public static void SendEvent_Mission_Onboarding(int step) => Send("Mission_Onboarding", ("Step", step));
    }
}
