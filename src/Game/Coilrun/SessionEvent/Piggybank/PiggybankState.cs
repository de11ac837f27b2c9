using System.Text.Json.Serialization;
using Ostrel.Statics;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>What is kept of the piggy bank from one start to the next.</summary>
public sealed class PiggybankState : IJsonOnDeserializing
{
    /// <summary>From 1; one more than there are once the last is over.</summary>
    [JsonPropertyName("k_c_r")]
    public int Round { get; set => field = Math.Max(1, value); } = 1;

    /// <summary>The next piggy, from 1; one more than there are once the last is broken.</summary>
    [JsonPropertyName("k_c_r_o")]
    public int RewardOrder { get; set => field = Math.Max(1, value); } = 1;

    [JsonPropertyName("k_c_a_c")]
    public long AccrueCoin { get; set => field = Math.Max(0, value); }

    /// <summary>The stage by which the round's goal was set; 0 while there is none.</summary>
    [JsonPropertyName("k_c_t_s")]
    public int TargetStage { get; set => field = Math.Max(0, value); }

    [JsonPropertyName("k_i_a_c_o")]
    public bool IsAutoCollectingOffer { get; set; }

    [JsonPropertyName("k_i_a_p_o")]
    public bool IsAutoPurchaseOffer { get; set; }

    [JsonPropertyName("k_i_a_l_o")]
    public bool IsAutoLastOffer { get; set; }

    /// <summary>False for a new player. A file that doesn't say so belongs to somebody who has started a round.</summary>
    [JsonPropertyName("k_i_c_t")]
    public bool IsCompletedTutorial { get; set; }

    [JsonPropertyName("k_p_s")]
    public PiggybankModel.EStateType State { get; set => field = value == 0 ? PiggybankModel.EStateType.ReadyToStart : value; } =
        PiggybankModel.EStateType.ReadyToStart;

    [JsonPropertyName("k_s_d_t")]
    public DateTime StartDateTime { get; set; }

    [JsonPropertyName("k_t_c")]
    public int TryCount { get; set; }

    [JsonPropertyName("k_s_c_c")]
    public int StageClearCount { get; set; }

    [JsonPropertyName("k_b_c")]
    public int BreakCount { get; set; }

    [JsonPropertyName("k_l_o_c")]
    public int LastOfferCount { get; set; }

    /// <summary>How this round's piggies are broken, whatever is configured meanwhile.</summary>
    [JsonPropertyName("k_p_t")]
    public EPiggybankPurchaseType PurchaseType { get; set; }

    /// <summary>A piggy that was paid for, until the hammer has fallen; otherwise 0.</summary>
    [JsonPropertyName("k_o_o")]
    public int OwedOrder { get; set; }

    /// <summary>Coins that an older version of the game owed here, like the next two.</summary>
    [JsonPropertyName("k_o_c")]
    public long OwedCoin { get; set => field = Math.Max(0, value); }

    /// <summary>What paid for them: the name of a video's placement, or "IAP".</summary>
    [JsonPropertyName("k_o_s")]
    public string OwedSource { get; set; } = "";

    /// <summary>What the player had ever earned when they began to be paid out; -1 before that.</summary>
    [JsonPropertyName("k_o_b")]
    public long EarnedBefore { get; set; } = -1;

    /// <summary>The round whose bank the player last wanted to buy, and what was in it: the store may deliver much later.</summary>
    [JsonPropertyName("k_b_r")]
    public int OrderedRound { get; set; }

    [JsonPropertyName("k_b_a")]
    public long OrderedCoin { get; set; }

    /// <summary>The store's number of the last purchase that was booked.</summary>
    [JsonPropertyName("k_b_i")]
    public string LastPurchase { get; set; } = "";

    void IJsonOnDeserializing.OnDeserializing() => IsCompletedTutorial = true;
}
