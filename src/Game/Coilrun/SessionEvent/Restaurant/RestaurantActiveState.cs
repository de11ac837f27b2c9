using System.Text.Json.Serialization;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>When the player raced and when he may again, as it is saved.</summary>
public sealed class RestaurantActiveState
{
    [JsonPropertyName("rest_k_s_d")]
    public DateTime StartLiveDateTime { get; set; }

    [JsonPropertyName("rest_k_e_d")]
    public DateTime EndLiveDateTime { get; set; }

    /// <summary>The first moment of the day after the last start.</summary>
    [JsonPropertyName("rest_k_s_m_d")]
    public DateTime TomorrowMidnight { get; set; }

    [JsonPropertyName("rest_k_u_e_d")]
    public DateTime NextLiveEnableDateTime { get; set; }

    /// <summary>Up to this moment the rivals have gained their points.</summary>
    [JsonPropertyName("rest_k_l_u")]
    public DateTime LastUpdatedAIScore { get; set; }

    /// <summary>Races of that day.</summary>
    [JsonPropertyName("rest_k_d_e_a_c")]
    public int DayEventAttemptCount { get; set; }

    /// <summary>Matches that count for the next race.</summary>
    [JsonPropertyName("rest_k_d_g_a_c")]
    public int DayGameAttempCount { get; set; }

    [JsonPropertyName("rest_t_e_a_c")]
    public int TotalEventAttempCount { get; set; }

    /// <summary>A race runs, or its end waits for the player.</summary>
    [JsonPropertyName("rest_k_l_p")]
    public bool IsLivePeriod { get; set; }

    /// <summary>No race has ended yet.</summary>
    [JsonPropertyName("rest_k_f_l")]
    public bool IsFirstLive { get; set; } = true;

    /// <summary>A race that runs has a beginning and an end.</summary>
    [JsonIgnore]
    public bool IsUsable => !IsLivePeriod || (LastUpdatedAIScore != default && EndLiveDateTime != default);

    /// <summary>The ranking hasn't opened by itself in this race.</summary>
    [JsonPropertyName("rest_k_l_p_f_s")]
    public bool IsLivePeriodFirstShowView { get; set; } = true;
}
