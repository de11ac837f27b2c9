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

    /// <summary>The skins that were drawn for the next one.</summary>
    public List<int> Drawn { get; init; } = [];

    /// <summary>
    /// What the player had of the next one's kind when an older version of the game began to grant it: that couldn't write down both
    /// at once.
    /// </summary>
    public long Before { get; set; } = NotBegun;
}
