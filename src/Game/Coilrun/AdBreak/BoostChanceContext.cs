/*
 * Adds the reel's cards and the video's kind to the common context.
 */
namespace Coilrun.AdBreak;

public sealed record BoostChanceContext : AdBreakContext
{
    public required IReadOnlyList<BoostChanceCard> Cards { get; init; }

    public required EBoostChanceVideo Video { get; init; }
}
