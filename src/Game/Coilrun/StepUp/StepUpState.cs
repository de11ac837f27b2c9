using System.Text.Json.Serialization;

namespace Coilrun.StepUp;

/// <summary>How far the player has climbed.</summary>
internal sealed class StepUpState
{
    /// <summary>The row of today's ladder. Before the first one it is 0.</summary>
    [JsonPropertyName("k_s_d_id")]
    public int DataID { get; set; }

    /// <summary>When the ladder was drawn.</summary>
    [JsonPropertyName("k_su_d")]
    public DateTime RefreshDate { get; set; }

    /// <summary>Videos that count for the large gift.</summary>
    [JsonPropertyName("k_m_su_p")]
    public int MainProgression { get; set => field = Math.Max(0, value); }

    /// <summary>Steps that he took of today's ladder.</summary>
    [JsonPropertyName("k_s_su_p")]
    public int SubProgression { get; set => field = Math.Max(0, value); }

    /// <summary>He has taken a step before, and none is free any more.</summary>
    [JsonPropertyName("k_s_s_g_d")]
    public bool GuideDone { get; set; }
}
