using Ostrel.Statics;

namespace Economy;

/// <summary>One drawn match.</summary>
/// <param name="Reason">How it ended.</param>
/// <param name="Level">The player's at the end: one for each bite.</param>
/// <param name="Kills">Rivals that he ate.</param>
/// <param name="Items">What else he picked up.</param>
/// <param name="Place">His among all snakes of the arena.</param>
internal sealed record MatchResult(EGameOverReason Reason, int Level, int Kills, int Items, int Place)
{
    public bool IsWon => Reason == EGameOverReason.Success;
}
