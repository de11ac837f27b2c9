using System.Numerics;

namespace Coilrun.AdBreak;

public sealed record HalfTimeContext : AdBreakContext
{
    /// <summary>In the order in which they stand on the strip.</summary>
    public required IReadOnlyList<HalfTimeCard> Cards { get; init; }

    /// <summary>Told where the won card stands on the canvas.</summary>
    public required Action<Vector3> OnStopRoulette { get; init; }
}
