using Coilrun.Profile;
using Coilrun.Snake;

namespace Coilrun.Field;

/// <summary>What a ranking shows of a snake.</summary>
/// <param name="Name">As it was typed.</param>
/// <param name="Coin">What it earned; counted at the end.</param>
/// <param name="Profile">How whoever steers it shows himself; chosen at the end.</param>
public readonly record struct RankedSnake(string Name, int Level, long Coin = 0, ProfileInst? Profile = null)
{
    public static RankedSnake Of(IFieldSnake snake) => new(snake.BaseInfo.Name, snake.BaseStat.Level);

    /// <summary>What a snake earned, judged by how far it came before or behind the player.</summary>
    /// <param name="step">The share that each place is worth.</param>
    public static long CoinOf(long earnedCoin, int playerRank, int rank, float step) =>
        Math.Max(0, (long)MathF.Floor(earnedCoin * (1 + (step * (playerRank - rank)))));
}
