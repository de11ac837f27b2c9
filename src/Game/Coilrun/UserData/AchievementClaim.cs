using Coilrun.GlobalReward;

namespace Coilrun.UserData;

/// <summary>A reward that the player took, as an older version of the game noted it before he got it.</summary>
public sealed class AchievementClaim
{
    /// <summary>Coins that grow with the player are settled.</summary>
    public required GlobalRewardInst Reward { get; init; }

    /// <summary>What gave it: a step of an achievement, or one of the points' track.</summary>
    public required string Kind { get; init; }

    /// <summary>The step's row.</summary>
    public required int UniqueId { get; init; }

    /// <summary>What the player had earned of its kind before.</summary>
    public required long Before { get; init; }
}
