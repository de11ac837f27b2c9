using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>What is kept of the winter event from one start to the next.</summary>
public sealed class ChristmasState : IJsonOnSerializing, IJsonOnDeserialized
{
    private const string KEY_SHOP_PURCHASE_COUNT = "k_ch_s_p_c_";

    /// <summary>Purchases by the <c>id</c> of what was bought.</summary>
    [JsonIgnore]
    public Dictionary<int, int> PurchaseCounts { get; } = [];

    /// <summary>Baubles.</summary>
    [JsonPropertyName("k_ch_c")]
    public int Currency { get; set => field = Math.Max(0, value); }

    /// <summary>The player has been in the shop.</summary>
    [JsonPropertyName("k_ch_i_g_d")]
    public bool IsGuideDone { get; set; }

    /// <summary>He has played while it was winter.</summary>
    [JsonPropertyName("k_ch_i_joined")]
    public bool IsJoined { get; set; }

    /// <summary>He has got the baubles that come with the pass.</summary>
    [JsonPropertyName("k_ch_i_p_e")]
    public bool HasPassEffect { get; set; }

    /// <summary>When the winter began in which he bought all that.</summary>
    [JsonPropertyName("k_ch_w")]
    public DateTime Winter { get; set; }

    /// <summary>The purchases as the file has them, each under a name of its own.</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement> Others { get; set; } = [];

    void IJsonOnSerializing.OnSerializing() => Others = PurchaseCounts.ToDictionary(
        static count => $"{KEY_SHOP_PURCHASE_COUNT}{count.Key}", static count => JsonSerializer.SerializeToElement(count.Value));

    void IJsonOnDeserialized.OnDeserialized()
    {
        foreach (var (key, value) in Others)
            if (key.StartsWith(KEY_SHOP_PURCHASE_COUNT, StringComparison.Ordinal))
                PurchaseCounts[Read(key[KEY_SHOP_PURCHASE_COUNT.Length..])] = Math.Max(0, Read(value.ToString()));
    }

    private static int Read(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number)
        ? number
        : throw new JsonException($"{text} isn't a number");
}
