/*
 * Reports a watched rewarded video with its placement; while a match is set, its modes, levels and
 * remaining time follow, otherwise the placement is all that joins the common values.
 */
namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Rewarded videos.</summary>
    public static class RV
    {
        /// <param name="placement">What it was watched for.</param>
        public static void SendEvent_Watched(string placement) => Send(
            "RV_Watched", [("Placement", placement), .. Current.Match is { } match ? Describe(match) : []]);

        private static (string Key, EventValue Value)[] Describe(IngameInfo match) =>
            [.. DescribeModes(match), .. DescribeLevels(match), ("RemainPlaytime", match.GetRemainTime())];
    }
}
