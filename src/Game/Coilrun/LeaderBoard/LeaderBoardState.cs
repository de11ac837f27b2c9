using System.Text.Json;
using System.Text.Json.Serialization;
using Ostrel.Statics;

namespace Coilrun.LeaderBoard;

/// <summary>The league as it is saved: the season, and the ranking of its current day.</summary>
internal sealed class LeaderBoardState : IJsonOnDeserialized
{
    /// <summary>A season runs; false in the pause after it.</summary>
    [JsonPropertyName("k_is_run")]
    public bool IsJoined { get; set; } = true;

    /// <summary>When its first day began.</summary>
    [JsonPropertyName("k_lb_s_da")]
    public DateTime StartDate { get; set; }

    /// <summary>The day of the season, from 1.</summary>
    [JsonPropertyName("k_lb_day")]
    public int Day { get; set; } = 1;

    /// <summary>Seasons that the player has joined.</summary>
    [JsonPropertyName("k_da_re_co")]
    public int ResetCount { get; set; }

    /// <summary>Rewards of the day that is being closed which the player has by now.</summary>
    [JsonPropertyName("k_re_co_in_day")]
    public int RewardCountInDay { get; set => field = Math.Max(0, value); }

    [JsonPropertyName("k_lb_da_du_da")]
    public DateTime DueDate { get; set; }

    [JsonPropertyName("k_lb_gr")]
    public ELeaderBoardGrade Grade { get; set => field = value == ELeaderBoardGrade.Unknown ? field : value; } = ELeaderBoardGrade.Bronze;

    /// <summary>When the rivals last gained points; the smallest date before they did.</summary>
    [JsonPropertyName("k_lb_la_sa_da")]
    public DateTime LastUpdateDate { get; set; }

    /// <summary>What the player has earned and not yet seen in the ranking.</summary>
    [JsonPropertyName("k_lb_re_sc")]
    public int ReserveScore { get; set => field = Math.Max(0, value); }

    /// <summary>Best first.</summary>
    [JsonPropertyName("k_lb_ra")]
    public List<LeaderBoardRanker> Ranking { get; set; } = [];

    void IJsonOnDeserialized.OnDeserialized()
    {
        if (StartDate == default || DueDate == default || Ranking.Count == 0) throw new JsonException("No season can go on from here");
        ResetCount = Math.Max(1, ResetCount);
    }
}
