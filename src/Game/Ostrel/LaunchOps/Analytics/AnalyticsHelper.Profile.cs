using Coilrun.Profile;

namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>What players choose to show of themselves.</summary>
    public static class Profile
    {
        public static void SendEvent_ProfileChange(EProfileItemType profileSkinType, int profileSkinID)
        {
            var values = GenerateCommonParams();
            values["ProfileSkinType"] = (int)profileSkinType;
            values["ProfileSkinID"] = profileSkinID;
            SendEvent("Profile_Change", values);
        }

        public static void SendEvent_FrameChange(int frameID)
        {
            var values = GenerateCommonParams();
            values["FrameID"] = frameID;
            SendEvent("Frame_Change", values);
        }
    }
}
