using Ostrel.Statics;

namespace Coilrun.LeaderBoard;

/// <summary>What the ladder of grades tells about one of them.</summary>
/// <param name="Grade">Which.</param>
/// <param name="RewardType">What its first place wins.</param>
/// <param name="PromotionRank">The last place in the grade below that leads here; -1 for the lowest grade.</param>
/// <param name="RewardCount">The amount of a single reward, or how many boxes.</param>
public sealed record GradeRewardInfo(
    ELeaderBoardGrade Grade, ELeaderBoardRewardType RewardType, int PromotionRank, int RewardCount);
