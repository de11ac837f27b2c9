using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.LeaderBoard;

/// <summary>What the ladder of grades shows.</summary>
public sealed record LeaderBoardGradeViewContext
{
    /// <summary>It comes by itself after the close of a day, and not because the player asked for it.</summary>
    public required bool IsAuto { get; init; }

    /// <summary>From the lowest grade up; empty when the tables have none.</summary>
    public required IReadOnlyList<GradeRewardInfo> GradeRewardInfoList { get; init; }

    /// <summary>The current one, from 1.</summary>
    public required int Day { get; init; }

    /// <summary>The grade that the player has.</summary>
    public required ELeaderBoardGrade Grade { get; init; }

    /// <summary>His snake, which lives there.</summary>
    public required Picture? Snake { get; init; }

    /// <summary>He rises to the next one now.</summary>
    public required bool IsPromote { get; init; }

    /// <summary>The grades come in one by one.</summary>
    public required bool ShowBounce { get; init; }

    /// <summary>Tells in a bubble beside the first rectangle what the best of a grade wins. It hangs in the second.</summary>
    public required Action<ELeaderBoardGrade, RectTransform, RectTransform> ShowRewardInfo { get; init; }

    public required Action Hide { get; init; }
}
