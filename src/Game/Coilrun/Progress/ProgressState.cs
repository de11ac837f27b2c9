using System.Text.Json.Serialization;
using Coilrun.GlobalReward;
using Coilrun.UserData;

namespace Coilrun.Progress;

/// <summary>
/// What the player has taken of a track. A claim pays one reward after the other and may be cut short at any of them, so this
/// counts them one by one.
/// </summary>
public sealed class ProgressState
{
    private const long NotBegun = -1;

    [JsonPropertyName("k_p_r_s")]
    public int Stage { get; set => field = Math.Clamp(value, 1, StageModel.LastStage); } = 1;

    /// <summary>How many groups of rewards he has taken.</summary>
    [JsonPropertyName("k_p_r_p")]
    public int Progression { get; set => field = Math.Max(0, value); }

    [JsonPropertyName("k_p_g_d")]
    public bool IsGuideDone { get; set; }

    /// <summary>Groups after these that the claim in progress has paid.</summary>
    [JsonPropertyName("k_p_r_c_o_s")]
    public int RewardedCountOnStage { get; set => field = Math.Max(0, value); }

    /// <summary>Rewards that it has paid of the group after those.</summary>
    [JsonPropertyName("k_p_r_c_i_g")]
    public int RewardedCountInGroup { get; set => field = Math.Max(0, value); }

    /// <summary>The skins that were drawn for the next reward.</summary>
    [JsonPropertyName("k_p_r_d")]
    public List<int> Drawn { get; set; } = [];

    /// <summary>What the player had of the next reward's kind before an older version of the game granted it.</summary>
    [JsonPropertyName("k_p_r_b")]
    public long Before { get; set; } = NotBegun;

    /// <summary>The groups of a claim, each with what is still to be paid of it.</summary>
    public IReadOnlyList<ProgressRewardGroup> WithoutPaid(IReadOnlyList<ProgressRewardGroup> claim) =>
        [.. claim.Select((group, i) => group with { InstList = [.. group.InstList.Skip(PaidOf(i))] })];

    /// <summary>Counts the next reward of a claim as paid. The last one ends the claim.</summary>
    public void OnPaid(IReadOnlyList<ProgressRewardGroup> claim)
    {
        Drawn.Clear();
        RewardedCountInGroup++;
        if (RewardedCountInGroup < claim[RewardedCountOnStage].InstList.Count) return;
        RewardedCountInGroup = 0;
        RewardedCountOnStage++;
        if (RewardedCountOnStage >= claim.Count) EndClaim(claim.Count);
    }

    public void EndClaim(int groupCount)
    {
        Progression += groupCount;
        RewardedCountOnStage = RewardedCountInGroup = 0;
    }

    public void GoToStage(int stage)
    {
        Stage = stage;
        Progression = 0;
        RewardedCountOnStage = RewardedCountInGroup = 0;
        Drawn.Clear();
    }

    /// <summary>
    /// An older version couldn't save a reward and this at once. Should it have ended between the two, what the player has tells whether
    /// he got it.
    /// </summary>
    /// <param name="groups">All of the stage.</param>
    /// <param name="countOf">What he has of a kind of reward.</param>
    /// <returns>Whether there was anything to find out. It has to be saved, as he soon has more.</returns>
    public bool Settle(IReadOnlyList<ProgressRewardGroup> groups, Func<GlobalRewardInst, long> countOf)
    {
        if (Before == NotBegun) return false;
        var claim = groups.Skip(Progression).ToList();
        if (WithoutPaid(claim).SelectMany(static group => group.InstList).FirstOrDefault() is { } next && countOf(next) > Before)
            OnPaid(claim);
        Before = NotBegun;
        return true;
    }

    private int PaidOf(int index) =>
        index < RewardedCountOnStage ? int.MaxValue : index == RewardedCountOnStage ? RewardedCountInGroup : 0;
}
