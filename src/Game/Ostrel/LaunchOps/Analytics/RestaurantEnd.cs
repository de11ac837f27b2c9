namespace Ostrel.LaunchOps.Analytics;

/// <summary>What a restaurant event brought a player.</summary>
/// <param name="TotalEventCount">Events that he joined.</param>
/// <param name="DailyEventCount">Those of today.</param>
/// <param name="Ranking">His last place.</param>
/// <param name="RewardType">What he won.</param>
/// <param name="RewardValue">How much of it.</param>
public sealed record RestaurantEnd(int TotalEventCount, int DailyEventCount, int Ranking, int RewardType, long RewardValue);
