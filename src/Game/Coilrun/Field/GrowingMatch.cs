using Engine;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What a match gives to the growth of its arena.</summary>
/// <param name="Owner">Runs the routines.</param>
/// <param name="ShowNumbers">Whether the match shows its own numbers, on which the announcement would stand.</param>
/// <param name="StageType">Chooses the colour in which it grows.</param>
public sealed record GrowingMatch(
    Component Owner, FieldSnakes Snakes, FieldArena Arena, MatchPause Pause, Action<bool> ShowNumbers, EStageType StageType);
