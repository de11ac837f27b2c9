/*
 * Plain counters for one race, raised by RestaurantEventManager and stored by
 * RestaurantDataManager. A new race replaces the whole object, so the initial values here are
 * those it begins with. The JSON names are the keys in the save: change one and its stored count
 * is no longer read.
 */
using System.Text.Json.Serialization;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>What the player did during the race, counted for the reports.</summary>
public sealed class RestaurantData
{
    /// <summary>Starts of the game.</summary>
    [JsonPropertyName("Event_SessionCount")]
    public int EventSessionCount { get; set; } = 1;

    /// <summary>In seconds.</summary>
    [JsonPropertyName("Event_TotalPlaytime")]
    public double EventTotalPlaytime { get; set; }

    [JsonPropertyName("Event_TotalTryCount")]
    public int EventTotalTryCount { get; set; }

    /// <summary>Matches that reached the boss.</summary>
    [JsonPropertyName("Event_NormalStagesCleared")]
    public int EventNormalStagesCleared { get; set; }

    /// <summary>
    /// Points after multiplying: what the player's score grew by when each match was decided.
    /// </summary>
    [JsonPropertyName("Event_TotalScore")]
    public int EventTotalScore { get; set; }

    /// <summary>
    /// Bites, not points; whatever is neither body nor head is counted here.
    /// </summary>
    [JsonPropertyName("Event_TotalFeed")]
    public int EventTotalFeed { get; set; }

    [JsonPropertyName("Event_TotalSnakeBody")]
    public int EventTotalSnakeBody { get; set; }

    [JsonPropertyName("Event_TotalSnakeHead")]
    public int EventTotalSnakeHead { get; set; }

    [JsonPropertyName("Event_ISAdCount")]
    public int EventISAdCount { get; set; }

    [JsonPropertyName("Event_RVAdCount")]
    public int EventRVAdCount { get; set; }

    /// <summary>
    /// Lives paid by the membership count too, so this can exceed gems and videos together.
    /// </summary>
    [JsonPropertyName("Event_ReviveCount")]
    public int EventReviveCount { get; set; }

    [JsonPropertyName("Event_RevivesWithGems")]
    public int EventRevivesWithGems { get; set; }

    [JsonPropertyName("Event_RevivesWithRV")]
    public int EventRevivesWithRV { get; set; }

    /// <summary>Matches since the last stage was won.</summary>
    [JsonPropertyName("Event_StageTryCount")]
    public int EventStageTryCount { get; set; }
}
