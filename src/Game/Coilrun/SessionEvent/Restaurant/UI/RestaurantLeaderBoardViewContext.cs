using Coilrun.Profile;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>The ranking of the race as its screen shows it, and what the player can do there.</summary>
public sealed record RestaurantLeaderBoardViewContext
{
    /// <summary>Best first.</summary>
    public required IReadOnlyList<RankCardData> RankCards { get; init; }

    /// <summary>The same with the player where he was when he last saw it, if he has climbed since; otherwise none.</summary>
    public IReadOnlyList<RankCardData>? PastRankCards { get; init; }

    /// <summary>What the points of a match are multiplied with, step by step.</summary>
    public required IReadOnlyList<float> MultiplierDatas { get; init; }

    /// <summary>The player's step, from 0.</summary>
    public required int PlayerMultiplierIndex { get; init; }

    public required Func<TimeSpan> GetRemainingLiveTime { get; init; }

    /// <summary>The race is over: the last ranking, with what it wins.</summary>
    public required bool IsOver { get; init; }

    /// <summary>The player sees it for the first time ever.</summary>
    public bool IsLiveFirstOpen { get; init; }

    public required Func<RankCardData, ProfileInst?> GetProfile { get; init; }

    /// <summary>What a place wins; none for most.</summary>
    public required Func<int, RewardUIModel?> GetRewardData { get; init; }

    /// <summary>Closes the screen. After the race the player gets what he has won before, whichever button he presses.</summary>
    public required Action OnClose { get; init; }

    public required Action OnShowGuide { get; init; }
}
