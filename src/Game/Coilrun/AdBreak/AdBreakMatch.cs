using Coilrun.Snake;
using Engine;
using Ostrel.Statics;

namespace Coilrun.AdBreak;

/// <summary>What a match gives to its breaks.</summary>
public sealed record AdBreakMatch
{
    public required StageData Stage { get; init; }

    /// <summary>Runs the routines of the breaks and holds their screens.</summary>
    public required Component Owner { get; init; }

    public required PlayerSnake Player { get; init; }

    public required Func<bool> IsPaused { get; init; }

    public required Action Pause { get; init; }

    /// <summary>Lets the match go on where it stood, with the player's level of that moment.</summary>
    public required Action Resume { get; init; }

    /// <summary>Whether the match shows its own numbers, on which the break's would stand.</summary>
    public required Action<bool> ShowNumbers { get; init; }

    /// <summary>Seconds of play so far.</summary>
    public required Func<float> GetElapsedTime { get; init; }

    public required Func<float> GetLeftTime { get; init; }
}
