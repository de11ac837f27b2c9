namespace Coilrun.Field;

/// <summary>What the ranking of a match shows, and whom it tells.</summary>
public sealed record RankingViewContext
{
    /// <summary>Best first.</summary>
    public required IReadOnlyList<RankedSnake> Ranking { get; init; }

    /// <summary>From 1.</summary>
    public required int PlayerRank { get; init; }

    /// <summary>Points that the match brought in the league; -1 when there is none.</summary>
    public required int Score { get; init; }

    /// <summary>Something hangs beside the title.</summary>
    public required bool HasPoster { get; init; }

    /// <summary>Called once, when the player has seen enough.</summary>
    public required Action Close { get; init; }
}
