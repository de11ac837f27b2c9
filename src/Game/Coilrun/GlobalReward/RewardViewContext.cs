namespace Coilrun.GlobalReward;

/// <summary>What the reward view shows, and whom it tells.</summary>
public sealed record RewardViewContext
{
    /// <summary>The player has bought them.</summary>
    public required bool IsShop { get; init; }

    public required IReadOnlyList<RewardFace> Rewards { get; init; }

    /// <summary>The player takes them. The view stays until it is called back.</summary>
    public required Action<Action> OnClaim { get; init; }

    /// <summary>The view has gone, closed or taken away.</summary>
    public required Action? OnGone { get; init; }
}
