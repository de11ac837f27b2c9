using System.Text.Json.Serialization;

namespace Coilrun.Luckyspin;

/// <summary>How long something rests after its last time.</summary>
public sealed class Cooltimer
{
    [JsonPropertyName("last_time")]
    public DateTime LastTime { get; set; }

    /// <summary>Nothing or less once it is over.</summary>
    public TimeSpan CurrentCooltime(DateTime now, TimeSpan interval) => interval - (now - LastTime);

    // Whoever puts his clock back doesn't wait for it to come round again.
    public bool CheckCooling(DateTime now, TimeSpan interval) => now >= LastTime && now - LastTime < interval;
}
