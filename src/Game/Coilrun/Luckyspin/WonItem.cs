using System.Text.Json.Serialization;
using Ostrel.Statics;

namespace Coilrun.Luckyspin;

/// <summary>A prize that the player had won and didn't have yet, as an older version of the game saved it.</summary>
public sealed class WonItem : ILuckyspinItemInst
{
    /// <summary>Its grant hasn't begun.</summary>
    public const long NotBegun = -1;

    [JsonPropertyName("item_id")]
    public int ID { get; set; }

    [JsonPropertyName("reward_type")]
    public ELuckyspinReward RewardType { get; set; }

    [JsonPropertyName("reward_value")]
    public int RewardValue { get; set; }

    /// <summary>Won for a video.</summary>
    [JsonPropertyName("is_rv")]
    public bool IsRV { get; set; }

    /// <summary>What the player had of its kind when its grant began.</summary>
    [JsonPropertyName("before")]
    public long Before { get; set; } = NotBegun;
}
