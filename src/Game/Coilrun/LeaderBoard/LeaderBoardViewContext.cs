using Coilrun.Field;
using Coilrun.Profile;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.LeaderBoard;

/// <summary>A day of the league as its screen shows it, and what the player can do there.</summary>
public sealed record LeaderBoardViewContext
{
    public required EEnterType EnterType { get; init; }

    /// <summary>The ranking of the match that brought the points, from which they fly; none without one.</summary>
    public RankingView? Result { get; init; }

    /// <summary>With the new day came a higher grade.</summary>
    public bool IsPromoted { get; init; }

    /// <summary>From 1.</summary>
    public required int Day { get; init; }

    public required ELeaderBoardGrade Grade { get; init; }

    /// <summary>The last place that leads to the next grade; 0 or less when none does.</summary>
    public required int PromotionRank { get; init; }

    public required DateTime DueDate { get; init; }

    /// <summary>The player as he stood when he last saw the ranking.</summary>
    public required LeaderBoardRanker PrePlayer { get; init; }

    public required int PreRank { get; init; }

    /// <summary>The player as he stands now.</summary>
    public required LeaderBoardRanker NewPlayer { get; init; }

    public required int NewRank { get; init; }

    /// <summary>Best first.</summary>
    public required IReadOnlyList<LeaderBoardRanker> Ranking { get; init; }

    public required Func<LeaderBoardRanker, ProfileInst?> GetProfile { get; init; }

    /// <summary>What a rank wins at the end of the day; none for most.</summary>
    public required Func<int, IReadOnlyList<LeaderBoardRankingData>?> GetRankingDataList { get; init; }

    /// <summary>Tells in a bubble beside the first rectangle what is in the box of a rank. It hangs in the second.</summary>
    public required Action<int, RectTransform, RectTransform> ShowRewardInfo { get; init; }

    /// <summary>Closes the screen, and whoever waits for it goes on.</summary>
    public required Action Hide { get; init; }

    public required Action ShowGradeView { get; init; }

    /// <summary>Pays for the day that is over and begins the next one.</summary>
    public required Action CloseDay { get; init; }

    /// <summary>Lets so many minutes of the league pass; only in builds for developers.</summary>
    public Action<int>? AddMinutes_Cheat { get; init; }

    /// <inheritdoc cref="AddMinutes_Cheat"/>
    public Action<int>? AddScore_Cheat { get; init; }
}
