using Coilrun.GlobalReward;
using Coilrun.Profile;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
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

    /// <summary>For developers: what happens when a player wins a frame.</summary>
    public static void AddFrameWithRewardView_Cheat(int frameID)
    {
        if (!TryAddFrame(frameID)) return;
        GlobalRewardManager.Instance.ShowRewardView(
            [GlobalRewardInst.CreateFrameReward(1, frameID)],
            new SourceInfo(ECurrencySource.Achievement),
            () => PlayerInfoManager.Instance.ShowFrameOnboarding(frameID, static () => { }),
            ignoreReward: true,
            hideValue: true);
    }

    public static void AddAllFrame_Cheat()
    {
        foreach (var frame in FrameData.GetFrameList()) TryAddFrame(frame.ID);
    }
}
