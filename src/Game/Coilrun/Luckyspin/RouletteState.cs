using System.Text.Json.Serialization;

namespace Coilrun.Luckyspin;

/// <summary>What is kept of a wheel from one start to the next.</summary>
public sealed class RouletteState
{
    [JsonPropertyName("cooltimer")]
    public Cooltimer Cooltimer { get; set; } = new();

    [JsonPropertyName("spin_counter")]
    public DailyCounter SpinCounter { get; set; } = new();
}
