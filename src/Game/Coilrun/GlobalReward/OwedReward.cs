using Ostrel.LaunchOps.Analytics;

namespace Coilrun.GlobalReward;

/// <summary>Rewards that were promised together and aren't all granted yet.</summary>
public sealed class OwedReward
{
    /// <summary>No grant has begun.</summary>
    public const long NotBegun = -1;

    public SourceInfo Source { get; init; }

    /// <summary>What is left, the next one first.</summary>
    public List<GlobalRewardInst> Rewards { get; init; } = [];

    /// <summary>What the player had of the next one's kind when its grant began.</summary>
    public long Before { get; set; } = NotBegun;
}
