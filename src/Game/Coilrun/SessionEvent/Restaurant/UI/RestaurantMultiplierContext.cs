namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>What a panel with the multipliers shows.</summary>
public sealed record RestaurantMultiplierContext
{
    /// <summary>What the points of a match are multiplied with, step by step.</summary>
    public required IReadOnlyList<float> MultiplierDatas { get; init; }

    /// <summary>The player's step, from 0. After a match it has moved already.</summary>
    public required int ActiveIndex { get; init; }

    /// <summary>The points of the match before they are multiplied.</summary>
    public required int OncePlayScore { get; init; }

    public required Func<TimeSpan> GetRemainingLiveTime { get; init; }

    public required Action ShowGuide { get; init; }

    /// <summary>What the match is worth on a step.</summary>
    public int GetScore(int step) => (int)(MultiplierDatas[step] * OncePlayScore);
}
