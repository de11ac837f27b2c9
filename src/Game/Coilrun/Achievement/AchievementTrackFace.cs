using Ostrel.Statics;

namespace Coilrun.Achievement;

/// <summary>Where the player stands on the track of points.</summary>
/// <param name="Points">He has so many.</param>
/// <param name="PreviousNeed">What the step before needed; 0 at the first.</param>
/// <param name="Reward">The step that comes next, or the last one when all are claimed.</param>
/// <param name="CanClaim">He can take it.</param>
/// <param name="IsAllClaimed">He took the last one.</param>
public sealed record AchievementTrackFace(int Points, int PreviousNeed, AchievementReward Reward, bool CanClaim, bool IsAllClaimed);
