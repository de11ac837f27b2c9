namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Rewarded videos.</summary>
    public static class RV
    {
        public static void SendEvent_Watched(string placement)
        {
            var values = GenerateCommonParams();
            values["Placement"] = placement;
            SendEvent("RV_Watched", values);
        }
    }
}
