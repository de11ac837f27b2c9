namespace Ostrel.Statics;

/// <summary>What a snake can be under for a while.</summary>
public enum ESnakeState
{
    Unknown = 0,
    Speed_Down = 1,
    Speed_Up = 2,
    Invincible_Force = 3,
    Invincible = 4,
    Frozen = 5,
}
