using Ostrel.Statics;

namespace Coilrun.Achievement;

/// <summary>An achievement as its row shows it.</summary>
/// <param name="Row">The step that comes next, or the last one when all are claimed.</param>
/// <param name="State">How it stands.</param>
/// <param name="Progress">What was counted so far.</param>
/// <param name="RewardAmount">The coins or gems that the step gives.</param>
/// <param name="IsNew">It has opened since the player last looked.</param>
public sealed record AchievementFace(AchievementData Row, EAchievementPanelState State, long Progress, long RewardAmount, bool IsNew);
