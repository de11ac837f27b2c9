/*
 * Carries a player's restaurant event totals as a record set only at creation; a counter left out
 * is 0. DevOvEza_Revive_ShopClose takes its Event_TotalScore from here, by way of the
 * RestaurantCounters property of IPlayerFacts.
 */
namespace Ostrel.LaunchOps.Analytics;

/// <summary>What a player did while a restaurant event ran.</summary>
public sealed record RestaurantCounters
{
    public int SessionCount { get; init; }

    /// <summary>In seconds.</summary>
    public double TotalPlaytime { get; init; }

    public int TotalTryCount { get; init; }

    public int NormalStagesCleared { get; init; }

    public int TotalScore { get; init; }

    public int TotalFeed { get; init; }

    public int TotalSnakeBody { get; init; }

    public int TotalSnakeHead { get; init; }

    public int ISAdCount { get; init; }

    public int RVAdCount { get; init; }

    public int ReviveCount { get; init; }

    public int RevivesWithGems { get; init; }

    public int RevivesWithRV { get; init; }
}
