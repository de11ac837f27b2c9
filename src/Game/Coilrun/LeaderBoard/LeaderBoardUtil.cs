using Coilrun.GlobalReward;
using Ostrel.Statics;

namespace Coilrun.LeaderBoard;

/// <summary>How the league's grades and rewards look and what they are elsewhere.</summary>
public static class LeaderBoardUtil
{
    public static bool IsBoxType(ELeaderBoardRewardType type) =>
        type is >= ELeaderBoardRewardType.Box_Bronze and <= ELeaderBoardRewardType.Box_Diamond;

    public static EGlobalRewardType GetGlobalRewardType(ELeaderBoardRewardType type) =>
        type is >= ELeaderBoardRewardType.Coin_Fixed and <= ELeaderBoardRewardType.Skin_Slot
            ? (EGlobalRewardType)type : EGlobalRewardType.Unknown;

    public static ERewardBoxType GetRewardBoxType(ELeaderBoardRewardType type) =>
        IsBoxType(type) ? type - ELeaderBoardRewardType.Box_Bronze + ERewardBoxType.Bronze : ERewardBoxType.Unknown;
}
