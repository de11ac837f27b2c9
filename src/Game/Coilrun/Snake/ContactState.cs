namespace Coilrun.Snake;

/// <summary>What counts of a snake in a contact.</summary>
public readonly record struct ContactState(
    ESnakeType Type,
    int Level,
    bool IsInvincible = false,
    bool IsFrozen = false,
    bool IsDead = false,
    bool IsPaused = false)
{
    /// <summary>Ties go to the player: losing to an equal feels unfair.</summary>
    public bool Beats(int otherLevel) => Type == ESnakeType.Player ? Level >= otherLevel : Level > otherLevel;
}
