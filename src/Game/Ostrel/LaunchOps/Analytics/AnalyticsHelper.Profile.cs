/*
 * Reports a changed profile item or frame as an event of its own, handed to the shared Send, which
 * drops it while no player is set.
 */
using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>What players choose to show of themselves.</summary>
    public static class Profile
    {
        public static void SendEvent_ProfileChange(EProfileItemType profileSkinType, int profileSkinID) =>
            Send("Profile_Change", ("ProfileSkinType", (int)profileSkinType), ("ProfileSkinID", profileSkinID));

        public static void SendEvent_FrameChange(int frameID) => Send("Frame_Change", ("FrameID", frameID));
    }
}
