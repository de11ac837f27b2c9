/*
 * Maps the league's grades and reward types to global reward types, box types, icons, text keys
 * and labels. It holds no state and works from the order, numbers and names of the enum members,
 * so reordering or renaming them changes the results.
 */
using Coilrun.GlobalReward;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.LeaderBoard;

/// <summary>How the league's grades and rewards look and what they are elsewhere.</summary>
public static class LeaderBoardUtil
{
    public static bool IsBoxType(ELeaderBoardRewardType type) =>
        type is >= ELeaderBoardRewardType.Box_Bronze and <= ELeaderBoardRewardType.Box_Diamond;

    /// <summary>
    /// The cast keeps the number, so both enums must agree on it from Coin_Fixed to Skin_Slot.
    /// </summary>
    public static EGlobalRewardType GetGlobalRewardType(ELeaderBoardRewardType type) =>
        type is >= ELeaderBoardRewardType.Coin_Fixed and <= ELeaderBoardRewardType.Skin_Slot
            ? (EGlobalRewardType)type : EGlobalRewardType.Unknown;

    /// <summary>
    /// Shifts by the distance from the first box: Box_Bronze gives 0 + Bronze, the type after it
    /// Bronze + 1.
    /// </summary>
    public static ERewardBoxType GetRewardBoxType(ELeaderBoardRewardType type) =>
        IsBoxType(type) ? type - ELeaderBoardRewardType.Box_Bronze + ERewardBoxType.Bronze : ERewardBoxType.Unknown;

    public static Picture? GetGradeIcon(ELeaderBoardGrade grade) => Find($"LeaderBoard/Icon/ICN_Grade_{grade}");

    /// <summary>The key of its name.</summary>
    public static string GetGradeText(ELeaderBoardGrade grade) => $"TIER_{grade.ToString().ToUpperInvariant()}";

    /// <summary>The theme's word for its colours.</summary>
    public static string GetGradePaint(ELeaderBoardGrade grade) => grade.ToString().ToLowerInvariant();

    /// <summary>
    /// Boxes have their pictures in the league's own folder, other rewards in the common one.
    /// </summary>
    public static Picture? GetRewardIcon(ELeaderBoardRewardType type) =>
        Find(IsBoxType(type) ? $"LeaderBoard/Icon/ICN_{type}" : $"Icon/Reward/ICN_{type}");

    /// <summary>Coins are an amount, all else is counted.</summary>
    public static string GetRewardText(ELeaderBoardRewardType type, int count) =>
        type is >= ELeaderBoardRewardType.Coin_Fixed and <= ELeaderBoardRewardType.Coin_StageBased
            ? $"{count}" : $"x{count}";

    private static Picture? Find(string path) => Host.Current.Content.Get<Picture>(path);
}
