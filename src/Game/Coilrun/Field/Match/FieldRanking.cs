using Coilrun.Snake;

namespace Coilrun.Field;

/// <summary>Who leads: the snakes of a match by their level.</summary>
/// <param name="snakes">Of equals the one that stands first here leads.</param>
public sealed class FieldRanking(IEnumerable<IFieldSnake> snakes)
{
    private readonly IFieldSnake[] _snakes = [.. snakes];

    /// <summary>Best first, as of the last refresh.</summary>
    public IReadOnlyList<IFieldSnake> Sorted { get; private set; } = [];

    public void Refresh() => Sorted = [.. _snakes.OrderByDescending(static snake => snake.BaseStat.Level)];

    /// <summary>From 1. Whoever isn't ranked comes after all others.</summary>
    public int RankOf(IFieldSnake snake)
    {
        for (int i = 0; i < Sorted.Count; i++)
            if (Sorted[i] == snake) return i + 1;
        return Sorted.Count + 1;
    }
}
