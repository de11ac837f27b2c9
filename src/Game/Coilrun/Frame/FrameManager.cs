using Coilrun.Profile;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Frame;

/// <summary>The one place that gives the player a frame.</summary>
public static class FrameManager
{
    /// <summary>The frame is his, and new unless he had it. False for one that doesn't exist.</summary>
    public static bool TryAddFrame(int frameID)
    {
        if (FrameData.GetFrameItem(frameID) is null) return false;
        UserDataManager.Profile.AddOwnedFrame(frameID);
        PlayerInfoManager.Instance.OnAddProfileFrame();
        return true;
    }
}
