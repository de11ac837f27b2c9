using Coilrun.Profile;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.LeaderBoard.UI;

/// <summary>A place in the ranking as its row shows it.</summary>
public sealed record LeaderBoardRankFace
{
    public required ERankerPanelType RankerType { get; init; }

    /// <summary>From 1.</summary>
    public required int Rank { get; init; }

    /// <summary>Already safe to stand between the tags of a rich text.</summary>
    public required string Name { get; init; }

    public required ProfileInst? Profile { get; init; }

    public required int Score { get; init; }

    /// <summary>What the longest snake of the ranking has.</summary>
    public required int BestScore { get; init; }

    /// <summary>What the place wins at the end of the day; none for most.</summary>
    public required IReadOnlyList<LeaderBoardRankingData>? Rewards { get; init; }

    /// <summary>Tells in a bubble beside a rectangle what is in the box.</summary>
    public required Action<RectTransform> ShowInfo { get; init; }
}
